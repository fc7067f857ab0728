#pragma once

#include <algorithm>
#include <string>
#include <string_view>

#include "engine/math/vector_text.h"

namespace engine {

// Room that is kept free along the edges. Written "all", "sideways upright" or "left bottom right top".
struct Insets {
    float Left = 0;
    float Bottom = 0;
    float Right = 0;
    float Top = 0;

    Vector2 Low() const { return {Left, Bottom}; }
    Vector2 High() const { return {Right, Top}; }
    Vector2 Total() const { return Low() + High(); }
    Rect Inside(const Rect& area) const {
        return {area.X + Left, area.Y + Bottom, std::max(0.f, area.Width - Left - Right),
                std::max(0.f, area.Height - Bottom - Top)};
    }
    bool operator==(const Insets&) const = default;
};

template <>
struct TextForm<Insets> {
    static std::string Write(const Insets& insets) {
        const float numbers[] = {insets.Left, insets.Bottom, insets.Right, insets.Top};
        return WriteNumbers(numbers, 4);
    }
    static bool Read(Insets& insets, std::string_view text) {
        float n[4];
        for (int count : {1, 2, 4}) {
            if (!ReadNumbers(text, n, count)) continue;
            insets = {n[0], n[1 % count], n[2 % count], n[3 % count]};
            return true;
        }
        return false;
    }
};

}  // namespace engine
