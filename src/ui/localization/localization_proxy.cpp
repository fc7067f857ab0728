/*
 * Lists the languages that a player can choose, and finds the text key of each one's name.
 */
#include "ui/localization/localization_proxy.h"

#include "engine/log/log.h"

namespace game {
namespace {

// Matched exactly, case included: "DE" gives "language_DE", but "de" isn't found. A new language
// needs a row here to get a translated name.
constexpr std::pair<std::string_view, std::string_view> kLocaleNameKeys[] = {
    {"English", "language_ENG"},  {"Russian", "language_RU"},   {"FR", "language_FR"},
    {"DE", "language_DE"},        {"PL", "language_PL"},        {"PT(BR)", "language_PT_BR"},
    {"PT(EU)", "language_PT_EU"}, {"ES(EU)", "language_ES_EU"}, {"EU(LATAM)", "language_EU_LATAM"},
    {"TR", "language_TR"},        {"CZ", "language_CZ"},        {"IT", "language_IT"},
};

}  // namespace

std::vector<std::string> LocalizationProxy::Locales() const {
    // The manager returns a new vector, so erasing from it leaves the manager's own tables whole.
    std::vector<std::string> locales = _manager.Locales();
    // These columns of the translators' table aren't languages.
    std::erase_if(locales, [](const std::string& locale) { return locale == "Prefab" || locale == "Element"; });
    return locales;
}

std::string LocalizationProxy::GetLocaleName(const std::string& locale) {
    for (auto [known, key] : kLocaleNameKeys) {
        if (known == locale) return std::string(key);
    }
    engine::LogError("Not found locale name for locale " + locale);
    return locale;
}

}  // namespace game
