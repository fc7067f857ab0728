/*
 * Converts colours between text and four floats, by way of a 32-bit number with red in the highest
 * byte and opacity in the lowest. Names are looked up first in the table set by NameColors, then
 * in the built-in one; both lookups are skipped for text that starts with '#'.
 */
#include "engine/math/color.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <cstdint>
#include <cstdio>

#include "engine/math/color_names.h"

namespace engine {
namespace {

struct NamedColor {
    std::string_view Name;
    uint32_t Rgba;
};

constexpr std::array kNamedColors{
    NamedColor{"white", 0xFFFFFFFF},  NamedColor{"black", 0x000000FF},   NamedColor{"red", 0xFF0000FF},
    NamedColor{"green", 0x008000FF},  NamedColor{"lime", 0x00FF00FF},    NamedColor{"blue", 0x0000FFFF},
    NamedColor{"yellow", 0xFFFF00FF}, NamedColor{"orange", 0xFFA500FF},  NamedColor{"purple", 0x800080FF},
    NamedColor{"cyan", 0x00FFFFFF},   NamedColor{"magenta", 0xFF00FFFF}, NamedColor{"grey", 0x808080FF},
    NamedColor{"gray", 0x808080FF},   NamedColor{"brown", 0xA52A2AFF},   NamedColor{"clear", 0x00000000},
};

// Only the pointer is kept: the map must outlive its use here, or be removed with null first.
const OrderedMap<std::string, Color>* givenNames = nullptr;

Color FromRgba(uint32_t rgba) {
    auto channel = [rgba](int shift) { return static_cast<float>((rgba >> shift) & 0xFF) / 255.0f; };
    return {channel(24), channel(16), channel(8), channel(0)};
}

}  // namespace

void NameColors(const OrderedMap<std::string, Color>* colors) { givenNames = colors; }

std::optional<Color> Color::Parse(std::string_view text) {
    if (!text.starts_with('#')) {
        if (const Color* given = givenNames ? givenNames->Find(text) : nullptr) return *given;
        // The built-in names match in lower case only.
        auto named = std::ranges::find(kNamedColors, text, &NamedColor::Name);
        return named == kNamedColors.end() ? std::nullopt : std::optional(FromRgba(named->Rgba));
    }
    text.remove_prefix(1);
    if (text.size() != 6 && text.size() != 8) return std::nullopt;
    uint32_t value = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, 16);
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    // Six digits get full opacity appended: FF8000 becomes FF8000FF.
    return FromRgba(text.size() == 6 ? value << 8 | 0xFF : value);
}

std::string Color::ToText() const {
    // Clamped first, since a channel beyond 0 to 1 would need more than two digits. 0.5 gives
    // 127.5, rounded to 128, written "80".
    auto byte = [](float f) { return static_cast<unsigned>(std::lround(std::clamp(f, 0.0f, 1.0f) * 255)); };
    // Room for '#', eight digits and the closing null.
    char text[10];
    // Opacity is tested after rounding, so 0.999 counts as opaque. The shorter format ignores the
    // last argument.
    std::snprintf(text, sizeof text, byte(A) == 255 ? "#%02X%02X%02X" : "#%02X%02X%02X%02X", byte(R), byte(G), byte(B),
                  byte(A));
    return text;
}

}  // namespace engine
