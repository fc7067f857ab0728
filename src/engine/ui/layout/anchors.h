#pragma once

#include <string>
#include <string_view>

#include "engine/math/vector.h"
#include "engine/records/text_form.h"

namespace engine {

// The points of its parent to which a frame is attached, from 0 to 1 from the lower left. Along an axis where the two
// differ, the frame stretches. Written as four numbers or by name:
//
//     TopLeft     Top     TopRight       StretchTop   StretchLeft      Stretch (both ways)
//     Left        Center  Right          StretchX     StretchY
//     BottomLeft  Bottom  BottomRight    StretchBottom StretchRight
struct Anchors {
    Vector2 Min{0, 0};
    Vector2 Max{1, 1};

    static constexpr Anchors At(Vector2 point) { return {point, point}; }
    bool operator==(const Anchors&) const = default;
};

template <>
struct TextForm<Anchors> {
    static std::string Write(const Anchors& anchors);
    static bool Read(Anchors& anchors, std::string_view text);
};

}  // namespace engine
