#pragma once

#include <string>
#include <vector>

#include "ui/localization/i_localization_manager.h"

namespace game {

// The list of languages for the settings window.
class LocalizationProxy {
public:
    explicit LocalizationProxy(ILocalizationManager& manager) : _manager(manager) {}

    std::vector<std::string> Locales() const;
    const std::string& Locale() const { return _manager.Locale(); }
    void SetLocale(std::string locale) { _manager.SetLocale(std::move(locale)); }
    // The key of the language's name. An unknown locale is logged and returned as it is.
    static std::string GetLocaleName(const std::string& locale);

private:
    ILocalizationManager& _manager;
};

}  // namespace game
