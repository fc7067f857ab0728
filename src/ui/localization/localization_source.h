#pragma once

#include <memory>

#include "engine/collections/ordered_map.h"
#include "ui/localization/i_locale.h"

namespace game {

// Used before the texts are loaded.
class EmptyLocale final : public ILocale {
public:
    std::vector<std::string> Keys() const override { return {}; }
    std::string GetStringOr(std::string_view, std::string_view defaultText, Arguments) const override {
        return std::string(defaultText);
    }
};

// The texts of all languages.
class LocalizationSource {
public:
    using Table = engine::OrderedMap<std::string, std::string>;
    using Tables = engine::OrderedMap<std::string, Table>;

    Tables Map;  // by locale

    // The keys of all languages, each once, sorted.
    std::vector<std::string> Keys() const;
    std::vector<std::string> Locales() const;
    // For a language that doesn't exist it returns English.
    std::unique_ptr<ILocale> GetLocale(std::string_view locale) const;
    void Add(std::string_view locale, std::string_view key, std::string text) { Map[locale][key] = std::move(text); }
};

}  // namespace game
