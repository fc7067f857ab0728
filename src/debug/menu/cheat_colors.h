#pragma once

#include <optional>
#include <string_view>

#include "engine/math/color.h"
#include "engine/records/describe.h"

namespace game {

struct CheatColors {
    static constexpr engine::Color white{1, 1, 1, 1};
    static constexpr engine::Color black{0.196f, 0.196f, 0.196f, 1};
    static constexpr engine::Color red{1, 0.2f, 0.3f, 1};
    static constexpr engine::Color blue{0.2f, 0.8f, 0.95f, 1};
    static constexpr engine::Color green{0.2f, 0.95f, 0.52f, 1};
    static constexpr engine::Color orange{1, 0.5f, 0.125f, 1};
};

enum class CheatColorSchemes { None, Custom, RedAndWhite, BlueAndWhite, GreenAndWhite, OrangeAndBlack };
ENUM_NAMES(CheatColorSchemes, None, Custom, RedAndWhite, BlueAndWhite, GreenAndWhite, OrangeAndBlack)

struct CheatColorSchemeSettings {
    engine::Color PrimaryColor;
    engine::Color SecondaryColor;
};

// The colours of a page with its button, or of an entry.
struct CheatColorScheme {
    CheatColorScheme(CheatColorSchemes scheme) : Scheme(scheme) {}
    // A colour that can't be parsed is logged, and white is used.
    CheatColorScheme(std::string_view primaryHTML, std::string_view secondaryHTML);

    CheatColorSchemes Scheme;
    std::optional<CheatColorSchemeSettings> Settings;  // set only for a custom scheme
};

// If it is empty, the view keeps the colours of its template.
std::optional<CheatColorSchemeSettings> GetColorScheme(const std::optional<CheatColorScheme>& marker);

}  // namespace game
