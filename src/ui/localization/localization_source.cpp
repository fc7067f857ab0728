/*
 * Looks up texts by locale, then by key. GetLocale copies one table into a LocaleImpl, which
 * therefore works on when the source is replaced or destroyed. A key without a text stands for
 * itself, so a lookup gives something to show even when the table is empty.
 */
#include "ui/localization/localization_source.h"

#include <set>

#include "engine/log/log.h"
#include "engine/strings/strings.h"

namespace game {
namespace {

template <class Map>
std::vector<std::string> KeysOf(const Map& map) {
    std::vector<std::string> keys;
    for (const auto& entry : map) keys.push_back(entry.first);
    return keys;
}

// Anything else that has no text may stand for itself: "{0}", a number, a player's name.
bool ReadsLikeAKey(std::string_view text) { return engine::Contains(text, "_") && !engine::Contains(text, " "); }

class LocaleImpl final : public ILocale {
public:
    explicit LocaleImpl(LocalizationSource::Table map) : _map(std::move(map)) {}

    std::vector<std::string> Keys() const override { return KeysOf(_map); }
    std::string GetStringOr(std::string_view key, std::string_view defaultText, Arguments arguments) const override {
        // The default text serves only an empty key; an unknown key isn't replaced by it.
        if (key.empty()) return std::string(defaultText);
        const std::string* entry = _map.Find(key);
        // "shop_title" is logged when it has no text, but "Level 5" isn't.
        if (!entry && ReadsLikeAKey(key)) engine::LogError(engine::Format("There is no text \"{0}\"", key));
        std::string_view text = entry ? *entry : key;
        // Without arguments the text isn't formatted, so its braces stay as they are.
        return arguments.empty() ? std::string(text) : engine::FormatList(text, arguments);
    }

private:
    LocalizationSource::Table _map;
};

}  // namespace

std::vector<std::string> LocalizationSource::Keys() const {
    // One language may lack keys that another has, so the keys of all tables are joined.
    std::set<std::string> keys;
    for (const auto& [locale, table] : Map) {
        for (const auto& [key, text] : table) keys.insert(key);
    }
    return {keys.begin(), keys.end()};
}

std::vector<std::string> LocalizationSource::Locales() const { return KeysOf(Map); }

std::unique_ptr<ILocale> LocalizationSource::GetLocale(std::string_view locale) const {
    const Table* table = Map.Find(locale);
    if (!table) table = Map.Find("English");
    // Reached only when English is missing too; the fallback to English itself isn't logged.
    if (!table) engine::LogWarning("Can not found locale " + std::string(locale));
    return std::make_unique<LocaleImpl>(table ? *table : Table());
}

}  // namespace game
