#pragma once

#include <cstdint>
#include <string_view>

namespace engine {

// Reads the character that begins at `at` and moves past it. Broken bytes give U+FFFD one by one.
inline char32_t NextCharacter(std::string_view text, size_t& at) {
    auto byte = [&](size_t i) { return i < text.size() ? static_cast<uint8_t>(text[i]) : 0; };
    uint32_t first = byte(at);
    int more = first < 0x80                    ? 0
               : first >= 0xC2 && first < 0xE0 ? 1
               : first >= 0xE0 && first < 0xF0 ? 2
               : first >= 0xF0 && first < 0xF5 ? 3
                                               : -1;
    uint32_t value = more <= 0 ? first : first & (0x3Fu >> more);
    for (int i = 1; i <= more; ++i) {
        if ((byte(at + i) & 0xC0) != 0x80) more = -1;
        value = value << 6 | (byte(at + i) & 0x3F);
    }
    at += more < 0 ? 1 : static_cast<size_t>(more) + 1;
    return more < 0 ? 0xFFFD : value;
}

}  // namespace engine
