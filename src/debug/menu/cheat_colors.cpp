/*
 * Turns the colour scheme of a page or an entry into the two colours that a view draws with. A
 * scheme made from HTML strings is parsed in its constructor and carries the result in Settings;
 * for a named scheme, GetColorScheme looks up a fixed pair.
 */
#include "debug/menu/cheat_colors.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"

namespace game {

using namespace engine;

namespace {

Color ParseCheatColor(std::string_view html) {
    if (std::optional<Color> color = Color::Parse(html)) return *color;
    LogWarning(Format("Couldn't parse cheat color {0}", CheatColors::white));
    return CheatColors::white;
}

}  // namespace

CheatColorScheme::CheatColorScheme(std::string_view primaryHTML, std::string_view secondaryHTML)
    : Scheme(CheatColorSchemes::Custom),
      Settings(CheatColorSchemeSettings{ParseCheatColor(primaryHTML), ParseCheatColor(secondaryHTML)}) {}

std::optional<CheatColorSchemeSettings> GetColorScheme(const std::optional<CheatColorScheme>& marker) {
    if (!marker) return std::nullopt;
    using Pair = CheatColorSchemeSettings;
    switch (marker->Scheme) {
        // A scheme made from the enumerator Custom alone has no Settings, so this returns nothing,
        // without the warning below.
        case CheatColorSchemes::Custom: return marker->Settings;
        case CheatColorSchemes::RedAndWhite: return Pair{CheatColors::red, CheatColors::white};
        case CheatColorSchemes::BlueAndWhite: return Pair{CheatColors::blue, CheatColors::white};
        case CheatColorSchemes::GreenAndWhite: return Pair{CheatColors::green, CheatColors::black};
        case CheatColorSchemes::OrangeAndBlack: return Pair{CheatColors::orange, CheatColors::black};
        case CheatColorSchemes::None: break;
    }
    LogWarning(Format("Couldn't find cheat color scheme settings for {0}", marker->Scheme));
    return std::nullopt;
}

}  // namespace game
