/*
 * Appends names, numbers and texts at _at, inside a string whose size runs ahead of the text: only
 * the bytes before _at count, until Take cuts off the rest. Each method first reserves the most it
 * can need and then writes unchecked, so too low an estimate would write past the end. Reserving
 * may move the memory, so no pointer into the buffer may be kept across it. Texts go through
 * Quoted, which copies plain ASCII in blocks and the rest character by character.
 */
#include "engine/json/json_writer.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <cstring>

#include "engine/text/utf8.h"

namespace engine {
namespace {

constexpr size_t kLongestNumber = 32;
constexpr size_t kLongestEscape = 6;
constexpr size_t kAtOnce = 8;  // characters
constexpr std::string_view kHexDigits = "0123456789abcdef";

// Whether one of the eight characters can't simply be copied: below ' ', '"', '\' or not ASCII.
bool NeedsCare(uint64_t eight) {
    // The high bit of each byte is the verdict. Non-ASCII has it already; subtracting ' ' sets it
    // for smaller bytes, as 0x1f - 0x20 = 0xff; the XOR turns a match into 0, where zeroByte sets
    // it, as 0 - 1 = 0xff. A borrow reaches the next byte only from a byte that was itself a hit,
    // so the answer for all eight stays right.
    constexpr uint64_t kEach = 0x0101010101010101;
    constexpr uint64_t kHigh = kEach * 0x80;
    auto zeroByte = [](uint64_t v) { return (v - kEach) & ~v; };
    return ((eight | (eight - kEach * ' ') | zeroByte(eight ^ kEach * '"') | zeroByte(eight ^ kEach * '\\')) & kHigh) !=
           0;
}

// The character after the backslash, or 0 for characters that need none.
constexpr std::array<char, 128> kEscapes = [] {
    std::array<char, 128> escapes{};
    // Comes before the short forms below, which replace some of these entries.
    for (int c = 0; c < ' '; ++c) escapes[c] = 'u';
    escapes['"'] = '"';
    escapes['\\'] = '\\';
    escapes['\b'] = 'b';
    escapes['\f'] = 'f';
    escapes['\n'] = 'n';
    escapes['\r'] = 'r';
    escapes['\t'] = 't';
    return escapes;
}();

// Copies eight characters at a time, and stops at a block that can't simply be copied. It may write up to eight
// characters too many.
void CopyPlainBlocks(const char*& from, const char* end, char*& to) {
    while (end - from >= static_cast<ptrdiff_t>(kAtOnce)) {
        uint64_t eight = 0;
        std::memcpy(&eight, from, kAtOnce);
        std::memcpy(to, from, kAtOnce);
        // The block is written before it is checked. When it is refused, the target position
        // stays, and CopyCharacter writes over these bytes.
        if (NeedsCare(eight)) return;
        from += kAtOnce;
        to += kAtOnce;
    }
}

// Returns false for a character that can't simply be copied.
bool CopyCharacter(const char*& from, const char* end, char*& to) {
    const auto c = static_cast<uint8_t>(*from);
    if (c >= 0x80) {
        const size_t length = Utf8Length(from, end);
        // Length 0 marks a broken sequence: it gives the three bytes of the replacement character
        // and skips one byte, so that reading resumes at the next.
        const std::string_view readable(length > 0 ? from : kUnreadableCharacter, length > 0 ? length : 3);
        to = std::ranges::copy(readable, to).out;
        from += std::max<size_t>(length, 1);
        return false;
    }
    ++from;
    const char escape = kEscapes[c];
    if (escape == 0) {
        *to++ = static_cast<char>(c);
        return true;
    }
    *to++ = '\\';
    *to++ = escape;
    if (escape == 'u') to = std::ranges::copy(std::array{'0', '0', kHexDigits[c / 16], kHexDigits[c % 16]}, to).out;
    return false;
}

}  // namespace

JsonWriter::JsonWriter(std::string buffer) : _buffer(std::move(buffer)) {
    _at = _buffer.data();
    _end = _at + _buffer.size();
}

void JsonWriter::Grow(size_t bytes) {
    size_t used = static_cast<size_t>(_at - _buffer.data());
    // The buffer is resized to its full capacity once, since appending byte by byte is slower.
    _buffer.resize(std::max({used + bytes, _buffer.size() * 2, _buffer.capacity(), size_t{256}}));
    _at = _buffer.data() + used;
    _end = _buffer.data() + _buffer.size();
}

std::string JsonWriter::Take() {
    if (_at > _buffer.data() && _at[-1] == ',') --_at;
    _buffer.resize(static_cast<size_t>(_at - _buffer.data()));
    std::string text = std::move(_buffer);
    _buffer.clear();
    // The moved string may have taken the memory along, so both pointers are set anew. With no
    // room between them, the next Reserve calls Grow.
    _at = _buffer.data();
    _end = _at;
    return text;
}

void JsonWriter::Plain(std::string_view json) {
    Reserve(json.size() + 1);
    std::memcpy(_at, json.data(), json.size());
    _at += json.size();
    *_at++ = ',';
}

void JsonWriter::PlainName(std::string_view name) {
    Reserve(name.size() + 3);
    *_at++ = '"';
    std::memcpy(_at, name.data(), name.size());
    _at += name.size();
    *_at++ = '"';
    *_at++ = ':';
}

void JsonWriter::Name(std::string_view name) {
    Quoted(name);
    Reserve(1);
    *_at++ = ':';
}

void JsonWriter::Text(std::string_view text) {
    Quoted(text);
    Reserve(1);
    *_at++ = ',';
}

void JsonWriter::Quoted(std::string_view text) {
    constexpr size_t kBlock = 1024;
    const char* from = text.data();
    const char* end = from + text.size();
    Reserve(1);
    *_at++ = '"';
    while (from < end) {
        // Reserves memory for the worst case of one block at a time.
        const char* blockEnd = from + std::min<size_t>(kBlock, end - from);
        // A byte becomes at most six, as 0x1f does with its four hex digits, so a full block
        // reserves 1024 * 6 + 8 = 6152.
        Reserve(static_cast<size_t>(blockEnd - from) * kLongestEscape + kAtOnce);
        while (from < blockEnd) {
            CopyPlainBlocks(from, blockEnd, _at);
            // Gets end instead of blockEnd, so that a UTF-8 sequence across the edge of the block
            // is read whole. The loop ends after the first character that needed care, and whole
            // blocks are tried again.
            while (from < blockEnd && CopyCharacter(from, end, _at)) {
            }
        }
    }
    Reserve(1);
    *_at++ = '"';
}

void JsonWriter::Integer(int64_t value) {
    Reserve(kLongestNumber);
    _at = std::to_chars(_at, _end, value).ptr;
    *_at++ = ',';
}

template <class T>
void JsonWriter::Floating(T value) {
    if (!std::isfinite(value)) return Text(std::isnan(value) ? "NaN" : value > 0 ? "Infinity" : "-Infinity");
    Reserve(kLongestNumber);
    // Whole numbers are common, and can be written much faster.
    constexpr T kAllWhole = sizeof(T) == 4 ? T(1 << 24) : T(1e15);
    // -0.0 is left out because an integer has no negative zero; the other branch writes it as
    // -0.0.
    if (std::abs(value) < kAllWhole && value == std::trunc(value) && !(value == 0 && std::signbit(value))) {
        _at = std::to_chars(_at, _end, static_cast<int64_t>(value)).ptr;
        *_at++ = '.';
        *_at++ = '0';
    } else {
        char* start = _at;
        _at = std::to_chars(_at, _end, value).ptr;
        // For example, 16777216.0f comes out as 16777216 and gets its .0 here, while 1e+20 stays
        // as it is.
        if (std::none_of(start, _at, [](char c) { return c == '.' || c == 'e'; })) {
            *_at++ = '.';
            *_at++ = '0';
        }
    }
    *_at++ = ',';
}

template void JsonWriter::Floating(float);
template void JsonWriter::Floating(double);

void JsonWriter::Rounded(double value) {
    if (!std::isfinite(value)) return Double(value);
    Reserve(kLongestNumber);
    double scaled = std::nearbyint(value * 10'000);
    // From 1e11 on, the value is written in its shortest form instead.
    if (std::abs(scaled) >= 1e15) {
        _at = std::to_chars(_at, _end, value).ptr;
        *_at++ = ',';
        return;
    }
    auto number = static_cast<int64_t>(std::abs(scaled));
    // The sign is written apart, since -0.5 has the whole part 0 and would lose it. -0.00001 is
    // scaled to -0.0, which isn't below 0, and becomes 0.
    if (scaled < 0) *_at++ = '-';
    _at = std::to_chars(_at, _end, number / 10'000).ptr;
    if (int64_t fraction = number % 10'000) {
        *_at++ = '.';
        // Writes digits until nothing is left, so zeros lead but don't trail: 12.05 has the
        // fraction 500, which gives 0, then 5, and ends.
        for (int64_t unit = 1'000; fraction > 0; fraction %= unit, unit /= 10) {
            *_at++ = static_cast<char>('0' + fraction / unit);
        }
    }
    *_at++ = ',';
}

}  // namespace engine
