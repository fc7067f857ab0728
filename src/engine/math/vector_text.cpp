/*
 * Writes a row of floats as text and reads it back, for the text forms of the vector types.
 */
#include "engine/math/vector_text.h"

#include <algorithm>
#include <charconv>

namespace engine {

std::string WriteNumbers(const float* numbers, int count) {
    std::string text;
    for (int i = 0; i < count; ++i) {
        char digits[32];
        // Writes the shortest digits that read back as the same float, which fit well into 32
        // characters.
        auto end = std::to_chars(digits, digits + sizeof digits, numbers[i]).ptr;
        if (i > 0) text += ' ';
        text.append(digits, end);
    }
    return text;
}

bool ReadNumbers(std::string_view text, float* numbers, int count) {
    // Limits count to 4. Reading into this copy leaves the caller's numbers untouched on failure.
    float read[4];
    const char* at = text.data();
    const char* end = at + text.size();
    auto skipBlanks = [&] { at = std::find_if(at, end, [](char c) { return c != ' ' && c != ','; }); };
    for (int i = 0; i < count; ++i) {
        skipBlanks();
        auto [next, error] = std::from_chars(at, end, read[i]);
        if (error != std::errc()) return false;
        at = next;
    }
    skipBlanks();
    if (at != end) return false;
    std::copy_n(read, count, numbers);
    return true;
}

}  // namespace engine
