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

    // May come more than once for one switch.
    engine::Event<> OnLocaleChanged;

    // "English", "DE"
    virtual const std::string& Locale() const = 0;
    // Loads the texts if nobody has yet, and stores the choice.
    virtual void SetLocale(std::string locale) = 0;
    // Good until the next switch.
    virtual const ILocale& Converter() const = 0;

    // Both throw before the texts are loaded.
    virtual std::vector<std::string> Keys() const = 0;
    virtual std::vector<std::string> Locales() const = 0;
};

class ILocalizationEditor {
public:
    virtual ~ILocalizationEditor() = default;
    // Replaces all texts by those of a texts file. Throws, and keeps the old ones, when it is damaged.
    virtual void Load(std::string_view bytes, std::string hash) = 0;
};

}  // namespace game
