#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/events/event.h"
#include "ui/localization/i_locale.h"

namespace game {

// All texts of the game (content/texts), and the player's language.
//
//     _localization.Converter().GetString("toast_level", level)
class ILocalizationManager {
public:
    virtual ~ILocalizationManager() = default;

    // May be raised several times for one change.
    engine::Event<> OnLocaleChanged;

    // For example "English" or "DE".
    virtual const std::string& Locale() const = 0;
    // Loads the texts if that hasn't been done yet, and saves the choice.
    virtual void SetLocale(std::string locale) = 0;
    // The reference is valid until the language changes.
    virtual const ILocale& Converter() const = 0;

    // Both throw before the texts are loaded.
    virtual std::vector<std::string> Keys() const = 0;
    virtual std::vector<std::string> Locales() const = 0;
};

class ILocalizationEditor {
public:
    virtual ~ILocalizationEditor() = default;
    // Replaces all texts with those of a texts file. If the file is damaged, it throws and keeps the old ones.
    virtual void Load(std::string_view bytes, std::string hash) = 0;
};

}  // namespace game
