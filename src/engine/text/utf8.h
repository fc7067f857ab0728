#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// The length of the UTF-8 character at a place, 1 to 4 bytes. 0 when there is no valid one.
inline size_t Utf8Length(const char* at, const char* end) {
    auto byte = [at](size_t i) { return static_cast<uint8_t>(at[i]); };
    auto follows = [&](size_t i, uint8_t least = 0x80, uint8_t greatest = 0xBF) {
        return byte(i) >= least && byte(i) <= greatest;
    };
    size_t left = static_cast<size_t>(end - at);
    if (left == 0) return 0;
    uint8_t first = byte(0);
    if (first < 0x80) return 1;
    if (first < 0xC2 || first > 0xF4) return 0;
    if (first < 0xE0) return left >= 2 && follows(1) ? 2 : 0;
    // The check of the second byte excludes overlong forms, halves of surrogate pairs and numbers above the last
    // character.
    if (first < 0xF0) {
        uint8_t least = first == 0xE0 ? 0xA0 : 0x80;
        uint8_t greatest = first == 0xED ? 0x9F : 0xBF;
        return left >= 3 && follows(1, least, greatest) && follows(2) ? 3 : 0;
    }
    uint8_t least = first == 0xF0 ? 0x90 : 0x80;
    uint8_t greatest = first == 0xF4 ? 0x8F : 0xBF;
    return left >= 4 && follows(1, least, greatest) && follows(2) && follows(3) ? 4 : 0;
}

// Reads the character at `at` and moves behind it. Each invalid byte gives U+FFFD.
inline char32_t NextCharacter(std::string_view text, size_t& at) {
    size_t length = Utf8Length(text.data() + at, text.data() + text.size());
    auto byte = [&text, at](size_t i) { return static_cast<uint8_t>(text[at + i]); };
    char32_t character = length == 0 ? 0xFFFD : length == 1 ? byte(0) : byte(0) & (0x7Fu >> length);
    for (size_t i = 1; i < length; ++i) character = character << 6 | (byte(i) & 0x3F);
    at += length == 0 ? 1 : length;
    return character;
}

inline void AppendUtf8(std::string& text, char32_t character) {
    auto add = [&text](char32_t byte) { text += static_cast<char>(byte); };
    if (character < 0x80) {
        add(character);
    } else if (character < 0x800) {
        add(0xC0 | character >> 6);
        add(0x80 | (character & 0x3F));
    } else if (character < 0x10000) {
        add(0xE0 | character >> 12);
        add(0x80 | (character >> 6 & 0x3F));
        add(0x80 | (character & 0x3F));
    } else {
        add(0xF0 | character >> 18);
        add(0x80 | (character >> 12 & 0x3F));
        add(0x80 | (character >> 6 & 0x3F));
        add(0x80 | (character & 0x3F));
    }
}

// Replaces what can't be read as a character: U+FFFD.
inline constexpr char kUnreadableCharacter[] = "\xEF\xBF\xBD";

// The text with that character for every invalid byte.
inline std::string WithValidUtf8(std::string_view text) {
    std::string valid;
    valid.reserve(text.size());
    for (size_t at = 0; at < text.size();) AppendUtf8(valid, NextCharacter(text, at));
    return valid;
}

}  // namespace engine
