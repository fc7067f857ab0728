/*
 * Converts anchors to text and back, through a table of names that both directions share, with
 * four numbers as the fallback.
 */
#include "engine/ui/layout/anchors.h"

#include <algorithm>
#include <array>

#include "engine/math/vector_text.h"

namespace engine {
namespace {

struct NamedAnchors {
    std::string_view Name;
    Anchors Value;
};

// Names and values must each stay unique, since both searches take the first match.
constexpr std::array kNamedAnchors{
    NamedAnchors{"TopLeft", Anchors::At({0, 1})},      NamedAnchors{"Top", Anchors::At({0.5f, 1})},
    NamedAnchors{"TopRight", Anchors::At({1, 1})},     NamedAnchors{"Left", Anchors::At({0, 0.5f})},
    NamedAnchors{"Center", Anchors::At({0.5f, 0.5f})}, NamedAnchors{"Right", Anchors::At({1, 0.5f})},
    NamedAnchors{"BottomLeft", Anchors::At({0, 0})},   NamedAnchors{"Bottom", Anchors::At({0.5f, 0})},
    NamedAnchors{"BottomRight", Anchors::At({1, 0})},  NamedAnchors{"Stretch", {{0, 0}, {1, 1}}},
    NamedAnchors{"StretchTop", {{0, 1}, {1, 1}}},      NamedAnchors{"StretchX", {{0, 0.5f}, {1, 0.5f}}},
    NamedAnchors{"StretchBottom", {{0, 0}, {1, 0}}},   NamedAnchors{"StretchLeft", {{0, 0}, {0, 1}}},
    NamedAnchors{"StretchY", {{0.5f, 0}, {0.5f, 1}}},  NamedAnchors{"StretchRight", {{1, 0}, {1, 1}}},
};

}  // namespace

std::string TextForm<Anchors>::Write(const Anchors& anchors) {
    // Only exact values get a name: (0, 1) to (1, 1) becomes StretchTop, while (0.1, 1) to (1, 1)
    // is written as numbers, Min before Max.
    auto named = std::ranges::find(kNamedAnchors, anchors, &NamedAnchors::Value);
    if (named != kNamedAnchors.end()) return std::string(named->Name);
    const float numbers[] = {anchors.Min.X, anchors.Min.Y, anchors.Max.X, anchors.Max.Y};
    return WriteNumbers(numbers, 4);
}

bool TextForm<Anchors>::Read(Anchors& anchors, std::string_view text) {
    auto named = std::ranges::find(kNamedAnchors, text, &NamedAnchors::Name);
    if (named != kNamedAnchors.end()) {
        anchors = named->Value;
        return true;
    }
    float n[4];
    // The numbers go into a local array first, so the anchors keep their old value if the text is
    // neither a name nor four numbers.
    if (!ReadNumbers(text, n, 4)) return false;
    anchors = {{n[0], n[1]}, {n[2], n[3]}};
    return true;
}

}  // namespace engine
