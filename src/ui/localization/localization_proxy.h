#pragma once

#include <string>
#include <vector>

#include "ui/localization/i_localization_manager.h"

namespace game {

// The languages as the settings window offers them.
class LocalizationProxy {
public:
    explicit LocalizationProxy(ILocalizationManager& manager) : _manager(manager) {}

    std::vector<std::string> Locales() const;
    const std::string& Locale() const { return _manager.Locale(); }
    void SetLocale(std::string locale) { _manager.SetLocale(std::move(locale)); }
    // The key of the language's name; an unknown locale is logged and stands for itself.
    std::string GetLocaleName(const std::string& locale) const;

private:
    ILocalizationManager& _manager;
};

}  // namespace game
