/*
 * Writes dates and durations by a pattern. WalkPattern copies quoted and escaped text and hands
 * each run of another repeated sign to the caller's function, which returns its text. Both forms
 * of FormatTime share ClockPart for minutes, seconds and fractions, but treat unknown signs
 * differently: a date writes them as they stand, a duration fails.
 */
#include "engine/time/format_time.h"

#include <algorithm>
#include <cstdlib>
#include <optional>

#include "engine/collections/function_ref.h"
#include "engine/strings/format.h"

namespace engine {
namespace {

using TimePart = std::optional<std::string>;

// Pads with zeros but never cuts: 7 with 2 digits gives 07, and 123 stays 123. The sign is
// dropped.
std::string Padded(int64_t number, size_t digits) {
    std::string text = std::to_string(std::abs(number));
    return std::string(digits - std::min(digits, text.size()), '0') + text;
}

TimePart ClockPart(TimeSpan time, char letter, size_t count) {
    if (letter == 'm') return Padded(time.Minutes(), count);
    if (letter == 's') return Padded(time.Seconds(), count);
    if (letter != 'f' && letter != 'F') return std::nullopt;
    // Padded to seven digits before the cut, so 0.05 s is 0500000 and ff gives 05. The rest is cut
    // off, not rounded, and more than seven letters add nothing.
    std::string digits = Padded(time.Ticks % TimeSpan::kTicksPerSecond, 7).substr(0, count);
    while (letter == 'F' && digits.ends_with('0')) digits.pop_back();
    return digits;
}

// `part` returns the text for a run of the same letter, or nothing if the letter has no meaning.
std::string WalkPattern(std::string_view pattern, FunctionRef<TimePart(char letter, size_t count)> part) {
    auto fail = [pattern] { throw FormatError("\"" + std::string(pattern) + "\" is no pattern for a time"); };
    std::string text;
    for (size_t at = 0; at < pattern.size();) {
        char sign = pattern[at];
        if (sign == '\\') {
            if (at + 1 == pattern.size()) fail();
            text += pattern[at + 1];
            at += 2;
        } else if (sign == '\'' || sign == '"') {
            size_t end = pattern.find(sign, at + 1);
            if (end == std::string_view::npos) fail();
            text += pattern.substr(at + 1, end - at - 1);
            at = end + 1;
        } else if (sign == '%') {
            ++at;
        } else {
            // For the last run the search finds nothing, and std::min turns npos into the
            // pattern's end.
            size_t end = std::min(pattern.find_first_not_of(sign, at), pattern.size());
            TimePart written = part(sign, end - at);
            if (!written) fail();
            text += *written;
            at = end;
        }
    }
    return text;
}

}  // namespace

std::string FormatTime(DateTime date, std::string_view pattern) {
    return WalkPattern(pattern, [date](char letter, size_t count) -> TimePart {
        switch (letter) {
            case 'y': return Padded(count <= 2 ? date.Year() % 100 : date.Year(), count);
            case 'M': return Padded(date.Month(), count);
            case 'd': return Padded(date.Day(), count);
            case 'H': return Padded(date.Hour(), count);
            // Hours 0 and 12 both give 12, and 13 gives 24 % 12 + 1 = 1.
            case 'h': return Padded((date.Hour() + 11) % 12 + 1, count);
            default: return ClockPart(date.TimeOfDay(), letter, count).value_or(std::string(count, letter));
        }
    });
}

std::string FormatTime(TimeSpan span, std::string_view pattern) {
    return WalkPattern(pattern, [span](char letter, size_t count) -> TimePart {
        if (letter == 'd') return Padded(span.Days(), count);
        if (letter == 'h') return Padded(span.Hours(), count);
        // An unknown letter gives no text, which makes WalkPattern throw. So even a colon needs a
        // backslash or quotes.
        return ClockPart(span, letter, count);
    });
}

}  // namespace engine
