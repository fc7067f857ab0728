/*
 * Gives each vector type a text form, built on two functions for rows of floats. A failed Read
 * returns false and leaves its target as it was.
 */
#pragma once

#include <array>
#include <string>
#include <string_view>

#include "engine/math/rect.h"
#include "engine/math/vector.h"
#include "engine/records/text_form.h"

// Vectors are written as their numbers: "3.1 1.55".
namespace engine {

std::string WriteNumbers(const float* numbers, int count);
// Returns false unless the text has exactly that many numbers.
bool ReadNumbers(std::string_view text, float* numbers, int count);

template <>
struct TextForm<Vector2> {
    // Passes X and Y as an array of two, so they must stay neighbours in this order.
    static std::string Write(Vector2 v) { return WriteNumbers(&v.X, 2); }
    static bool Read(Vector2& v, std::string_view text) { return ReadNumbers(text, &v.X, 2); }
};

template <>
struct TextForm<Vector3> {
    static std::string Write(Vector3 v) { return WriteNumbers(&v.X, 3); }
    // The third number may be left out.
    static bool Read(Vector3& v, std::string_view text) {
        Vector3 read;
        // A failed first try leaves `read` unchanged, so Z is still 0 in the second: "3.1 1.55"
        // gives {3.1, 1.55, 0}.
        if (!ReadNumbers(text, &read.X, 3) && !ReadNumbers(text, &read.X, 2)) return false;
        v = read;
        return true;
    }
};

template <>
struct TextForm<Vector2Int> {
    static std::string Write(Vector2Int v) { return std::to_string(v.X) + " " + std::to_string(v.Y); }
    static bool Read(Vector2Int& v, std::string_view text) {
        float read[2];
        if (!ReadNumbers(text, read, 2)) return false;
        Vector2Int whole{static_cast<int>(read[0]), static_cast<int>(read[1])};
        // Converting back reveals a lost fraction: 2.5 becomes 2, which differs, so "2.5 1" is
        // refused.
        if (static_cast<float>(whole.X) != read[0] || static_cast<float>(whole.Y) != read[1]) return false;
        v = whole;
        return true;
    }
};

}  // namespace engine
