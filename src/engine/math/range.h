/*
 * Holds two floats and converts them from and to text, where a single number stands for both ends.
 */
#pragma once

#include "engine/math/vector_text.h"

namespace engine {

// A range of numbers: "0.4 0.7", or a single number.
struct FloatRange {
    float Low = 0;
    float High = 0;
    constexpr float At(float fraction) const { return Low + (High - Low) * fraction; }
};

template <>
struct TextForm<FloatRange> {
    static std::string Write(FloatRange range) { return TextForm<Vector2>::Write({range.Low, range.High}); }
    static bool Read(FloatRange& range, std::string_view text) {
        float numbers[2];
        // Two numbers are tried first; "0.5" then gives 0.5 for both ends. The range changes only
        // on success.
        if (!ReadNumbers(text, numbers, 2)) {
            if (!ReadNumbers(text, numbers, 1)) return false;
            numbers[1] = numbers[0];
        }
        range = {numbers[0], numbers[1]};
        return true;
    }
};

}  // namespace engine
