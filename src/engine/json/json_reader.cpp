/*
 * Reads JSON on request: the caller asks Next for the kind of the coming value, then calls the
 * method that takes it. _at moves through the text. Enter puts a level on the stack, and
 * NextElement or NextMember is then called, with each value read or skipped in between, until
 * false takes the level off. A text without escapes is returned as a view of the source, one with
 * escapes as a view of _unescaped, valid until the next escaped one. Errors go through Fail, which
 * throws and builds the place from _at and the levels.
 */
#include "engine/json/json_reader.h"

#include <algorithm>
#include <charconv>
#include <cstring>
#include <limits>

#include "engine/text/utf8.h"

namespace engine {
namespace {

bool IsDigit(char c) { return c >= '0' && c <= '9'; }

// Finds the end of the plain start of a text: ASCII without quotes, backslashes and control characters.
const char* SkipPlain(const char* at, const char* end) {
    constexpr uint64_t kEach = 0x0101010101010101;
    constexpr uint64_t kHigh = kEach * 0x80;
    auto zeroByte = [](uint64_t v) { return (v - kEach) & ~v; };
    for (; end - at >= 8; at += 8) {
        uint64_t eight = 0;
        std::memcpy(&eight, at, 8);
        // Tests eight bytes at once by their high bits: set in non-ASCII bytes, set by subtracting
        // a blank from a control character (9 - 32 gives 0xE9), and set by zeroByte where a byte
        // equals a quote or a backslash. A borrow may mark a neighbour too, so this tells that
        // there is such a byte, not where.
        if (((eight | (eight - kEach * ' ') | zeroByte(eight ^ kEach * '"') | zeroByte(eight ^ kEach * '\\')) &
             kHigh) != 0) {
            break;
        }
    }
    while (at < end && *at >= ' ' && *at != '"' && *at != '\\') ++at;
    return at;
}

}  // namespace

void JsonReader::Fail(const std::string& reason) const {
    size_t line = 1 + static_cast<size_t>(std::count(_start, _at, '\n'));
    const char* lineStart = _at;
    while (lineStart > _start && lineStart[-1] != '\n') --lineStart;
    std::string place = "line " + std::to_string(line) + ", column " + std::to_string(_at - lineStart + 1);
    std::string path;
    for (size_t i = 0; i < _depth; ++i) {
        const Level& level = _levels[i];
        if (level.Count == 0) break;
        if (level.IsList) {
            path += "[" + std::to_string(level.Count - 1) + "]";
        } else {
            if (!path.empty()) path += '.';
            path += level.Member;
        }
    }
    throw DataError(path.empty() ? place : place + ", " + path, reason);
}

// Moves only past blanks, so it can be called repeatedly. The first character decides; the Read
// methods check the rest.
JsonKind JsonReader::Next() {
    SkipBlanks();
    if (_at == _end) Fail("the text ends where a value should stand");
    switch (*_at) {
        case 'n': return JsonKind::Null;
        case 't':
        case 'f': return JsonKind::Bool;
        case '"': return JsonKind::Text;
        case '[': return JsonKind::List;
        case '{': return JsonKind::Object;
        default:
            if (IsDigit(*_at) || *_at == '-') return JsonKind::Number;
            Fail("expected a value");
    }
}

void JsonReader::TakeWord(std::string_view word) {
    if (!std::string_view(_at, _end - _at).starts_with(word)) Fail("expected " + std::string(word));
    _at += word.size();
}

void JsonReader::ReadNull() {
    SkipBlanks();
    TakeWord("null");
}

bool JsonReader::ReadBool() {
    if (Next() != JsonKind::Bool) Fail("expected true or false");
    bool value = *_at == 't';
    TakeWord(value ? "true" : "false");
    return value;
}

std::string_view JsonReader::ReadNumber() {
    if (Next() != JsonKind::Number) Fail("expected a number");
    const char* start = _at;
    auto digits = [this] {
        if (_at == _end || !IsDigit(*_at)) Fail("a digit is missing in the number");
        while (_at < _end && IsDigit(*_at)) ++_at;
    };
    Take('-');
    // No digit may follow a leading 0: of 012 only the 0 is taken, and the 1 then fails where a
    // comma, a bracket or the end is due.
    if (!Take('0')) digits();
    if (Take('.')) digits();
    if (Take('e') || Take('E')) {
        if (!Take('+')) Take('-');
        digits();
    }
    return {start, static_cast<size_t>(_at - start)};
}

int64_t JsonReader::ReadInteger() {
    if (Next() != JsonKind::Number) Fail("expected a whole number");
    const char* digits = _at + (*_at == '-');
    int64_t number = 0;
    auto [end, error] = std::from_chars(_at, _end, number);
    // from_chars accepts leading zeros, JSON doesn't: in 007 end lies 3 behind digits, in 0 or -0
    // just 1.
    bool padded = digits < _end && *digits == '0' && end > digits + 1;
    if (error == std::errc::result_out_of_range) Fail("the number is too great");
    if (error != std::errc() || padded || (end < _end && (*end == '.' || *end == 'e' || *end == 'E'))) {
        Fail("expected a whole number");
    }
    _at = end;
    return number;
}

template <class T>
T JsonReader::ReadFloating() {
    if (Next() == JsonKind::Text) {
        const char* start = _at;
        std::string_view text = ReadText();
        if (text == "NaN") return std::numeric_limits<T>::quiet_NaN();
        if (text == "Infinity") return std::numeric_limits<T>::infinity();
        if (text == "-Infinity") return -std::numeric_limits<T>::infinity();
        // Back to the quote, so that ReadNumber fails at the start of the text.
        _at = start;
    }
    std::string_view digits = ReadNumber();
    T number = 0;
    auto error = std::from_chars(digits.data(), digits.data() + digits.size(), number).ec;
    // Depends on T: 1e39 fails for a float but not for a double.
    if (error == std::errc::result_out_of_range) Fail("the number is too great or too small");
    return number;
}

float JsonReader::ReadFloat() { return ReadFloating<float>(); }
double JsonReader::ReadDouble() { return ReadFloating<double>(); }

std::string_view JsonReader::ReadText() {
    SkipBlanks();
    if (_at == _end || *_at != '"') Fail("expected a text");
    return Quoted();
}

std::string_view JsonReader::Quoted() {
    const char* start = ++_at;
    while (true) {
        _at = SkipPlain(_at, _end);
        if (_at == _end) Fail("the text ends inside of quotes");
        if (*_at == '"') return {start, static_cast<size_t>(_at++ - start)};
        if (*_at == '\\') return Unescape(start);
        // Below 0x80 only control characters get here, as SkipPlain passes the others and the
        // lines above take quotes and backslashes.
        size_t length = static_cast<uint8_t>(*_at) < 0x80 ? 0 : Utf8Length(_at, _end);
        if (length == 0) Fail("a character that may not stand there");
        _at += length;
    }
}

// Here from marks the start of what isn't copied yet. With ab\ncd, the first round copies ab and
// adds the line break, the second copies cd and meets the quote.
std::string_view JsonReader::Unescape(const char* from) {
    _unescaped.clear();
    while (true) {
        _unescaped.append(from, _at);
        if (_at == _end) Fail("the text ends inside of quotes");
        if (Take('"')) return _unescaped;
        if (Take('\\')) {
            AppendUtf8(_unescaped, ReadEscapedCharacter());
            from = _at;
            _at = SkipPlain(_at, _end);
            continue;
        }
        size_t length = static_cast<uint8_t>(*_at) < 0x80 ? 0 : Utf8Length(_at, _end);
        if (length == 0) Fail("a character that may not stand there");
        from = _at;
        _at = SkipPlain(_at + length, _end);
    }
}

char32_t JsonReader::ReadEscapedCharacter() {
    auto fourDigits = [this] {
        uint32_t value = 0;
        const char* end = std::min(_at + 4, _end);
        if (std::from_chars(_at, end, value, 16).ptr != _at + 4) Fail("expected four hexadecimal digits behind \\u");
        _at += 4;
        return value;
    };
    if (_at == _end) Fail("the text ends inside of quotes");
    switch (*_at++) {
        case '"': return '"';
        case '\\': return '\\';
        case '/': return '/';
        case 'b': return '\b';
        case 'f': return '\f';
        case 'n': return '\n';
        case 'r': return '\r';
        case 't': return '\t';
        case 'u': break;
        // Steps back so that the error points at the character itself.
        default: --_at; Fail("there is no such character behind a backslash");
    }
    uint32_t character = fourDigits();
    if (character < 0xD800 || character > 0xDFFF) return character;
    // Characters above U+FFFF are written as a pair.
    if (character < 0xDC00 && std::string_view(_at, _end - _at).starts_with("\\u")) {
        _at += 2;
        uint32_t second = fourDigits();
        if (second >= 0xDC00 && second <= 0xDFFF) return 0x10000 + ((character - 0xD800) << 10) + (second - 0xDC00);
    }
    Fail("half of a character behind \\u");
}

void JsonReader::Enter(char bracket, bool isList) {
    SkipBlanks();
    if (!Take(bracket)) Fail(isList ? "expected a list" : "expected an object");
    // Checked before the level is written. The limit also bounds the recursion of Skip.
    if (_depth == kGreatestDepth) Fail("nested too deeply");
    _levels[_depth++] = {{}, 0, isList};
}

void JsonReader::EnterList() { Enter('[', true); }
void JsonReader::EnterObject() { Enter('{', false); }

bool JsonReader::Continue(char bracket) {
    SkipBlanks();
    Level& level = _levels[_depth - 1];
    if (Take(bracket)) {
        --_depth;
        return false;
    }
    // The first element needs no comma. After a comma this returns true even if the bracket
    // follows, so [1,] fails when the caller reads the missing value.
    if (level.Count > 0 && !Take(',')) Fail(std::string("expected \",\" or \"") + bracket + "\"");
    ++level.Count;
    return true;
}

bool JsonReader::NextElement() { return Continue(']'); }

bool JsonReader::NextMember(std::string_view& name) {
    if (!Continue('}')) return false;
    SkipBlanks();
    Level& level = _levels[_depth - 1];
    // Otherwise an error in the name would be reported under the previous member.
    level.Member = {};
    if (_at == _end || *_at != '"') Fail("expected a member's name");
    const char* start = _at + 1;
    name = Quoted();
    // The source's spelling is kept, escapes included, because name may lie in _unescaped, which
    // texts inside the member can overwrite.
    level.Member = {start, static_cast<size_t>(_at - 1 - start)};
    SkipBlanks();
    if (!Take(':')) Fail("expected \":\"");
    return true;
}

// Goes through the usual methods, so malformed JSON fails even inside a skipped value.
void JsonReader::Skip() {
    switch (Next()) {
        case JsonKind::Null: return ReadNull();
        case JsonKind::Bool: ReadBool(); return;
        case JsonKind::Number: ReadNumber(); return;
        case JsonKind::Text: ReadText(); return;
        case JsonKind::List:
            EnterList();
            while (NextElement()) Skip();
            return;
        case JsonKind::Object:
            EnterObject();
            for (std::string_view name; NextMember(name);) Skip();
            return;
    }
}

void JsonReader::ExpectEnd() {
    SkipBlanks();
    if (_at != _end) Fail("something follows where the text should end");
}

}  // namespace engine
