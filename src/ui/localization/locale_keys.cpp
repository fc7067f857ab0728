/*
 * Chooses the key of the game's texts from the device's language. Portuguese and Spanish also
 * depend on the region in the culture.
 */
#include "ui/localization/locale_keys.h"

#include <algorithm>

#include "engine/device/device.h"
#include "engine/strings/strings.h"

namespace game {
namespace {

constexpr std::pair<std::string_view, std::string_view> kKeysByLanguage[] = {
    {"Czech", "CZ"},  {"French", "FR"},       {"German", "DE"}, {"Italian", "IT"},
    {"Polish", "PL"}, {"Russian", "Russian"}, {"Turkish", "TR"}};

constexpr std::string_view kLatinAmerica[] = {"ar", "bo", "cl", "co", "cr", "cu", "do", "ec", "sv", "gq",
                                              "gt", "hn", "ni", "pa", "py", "pe", "pr", "uy", "ve", "mx"};

// In lower case.
std::string RegionOf(std::string_view culture) {
    // "pt_BR" and "pt-BR" both give "br". A culture without a region, such as "pt", gives an empty
    // string.
    std::vector<std::string> pieces =
        engine::Split(engine::Replaced(culture, "_", "-"), '-', engine::EmptyPieces::Drop);
    return pieces.size() < 2 ? "" : engine::Lowered(pieces[1]);
}

}  // namespace

std::optional<std::string_view> LocaleKeyOf(std::string_view language, std::string_view culture) {
    if (!engine::Device::IsLanguage(language)) return std::nullopt;
    if (language == "Portuguese") return RegionOf(culture) == "br" ? "PT(BR)" : "PT(EU)";
    // "es-MX" gives "mx", which is in the list. "es-US" or a plain "es" isn't, and gets the
    // European texts.
    if (language == "Spanish") return std::ranges::count(kLatinAmerica, RegionOf(culture)) > 0 ? "EU(LATAM)" : "ES(EU)";
    for (const auto& [name, key] : kKeysByLanguage) {
        if (name == language) return key;
    }
    // The device class knows this language, but it has no entry here. An unknown language has
    // already returned nullopt.
    return "English";
}

}  // namespace game
