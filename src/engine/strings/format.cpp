/*
 * Fills patterns with arguments, as in "{0,5:F2}": an index, then an optional width and an
 * optional style. FormatList copies the plain text and hands each field to AppendField, which lets
 * the argument append itself and then pads what was added. FormatArgument chooses the way of
 * writing by the type of its value; numbers with a style go through ReadNumberStyle and
 * AppendNumber. Everything is appended to one string, and a broken pattern or number style throws
 * a FormatError.
 */
#include "engine/strings/format.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/strings/strings.h"
#include "engine/time/format_time.h"

namespace engine {
namespace {

struct NumberStyle {
    size_t Digits = 1;
    size_t LeastDecimals = 0;
    size_t MostDecimals = 0;
};

// D3 means at least three digits, and F2 exactly two decimals. Otherwise zeros are required places
// and # optional ones: 0.0# gives one digit, at least one decimal and at most two. The style must
// not be empty, as its first character is read.
NumberStyle ReadNumberStyle(std::string_view style) {
    if (auto count = ParseNumber<uint8_t>(style.substr(1)); count && *count <= 20) {
        if (style[0] == 'D' || style[0] == 'd') return {*count, 0, 0};
        if (style[0] == 'F' || style[0] == 'f') return {1, *count, *count};
    }
    if (style.size() > 20 || style.find_first_not_of("0#.") != std::string_view::npos) {
        throw FormatError("\"" + std::string(style) + "\" is no style for a number");
    }
    size_t point = std::min(style.find('.'), style.size());
    std::string_view decimals = style.substr(std::min(point + 1, style.size()));
    auto zeros = [](std::string_view part) { return static_cast<size_t>(std::ranges::count(part, '0')); };
    return {zeros(style.substr(0, point)), zeros(decimals), decimals.size()};
}

template <class Number>
void AppendNumber(std::string& text, Number number, std::string_view styleText) {
    // Enough for the longest fixed double, with 309 digits before the point, a sign and the 20
    // decimals that a style may ask for.
    char buffer[400];
    auto written = [&buffer](auto... value) {
        return std::string_view(buffer, std::to_chars(buffer, std::end(buffer), value...).ptr);
    };
    // Without a style, to_chars writes the shortest text that reads back as the same number.
    // Infinity and NaN have no digits to pad, so they ignore the style.
    if (styleText.empty() || !std::isfinite(static_cast<double>(number))) {
        text += written(number);
        return;
    }
    NumberStyle style = ReadNumberStyle(styleText);
    std::string_view digits;
    if constexpr (std::is_integral_v<Number>) {
        digits = written(number);
    } else {
        // Rounds halves away from zero.
        double scale = std::pow(10.0, static_cast<double>(style.MostDecimals));
        // Adding 0.0 turns a negative zero into a plain one: -0.001 with F2 becomes 0.00 without a
        // sign.
        double rounded = std::round(number * scale) / scale + 0.0;
        digits = written(rounded, std::chars_format::fixed, static_cast<int>(style.MostDecimals));
    }
    // The sign goes first so that the zeros come after it: -7 with D3 gives -007.
    if (digits.starts_with('-')) {
        text += '-';
        digits.remove_prefix(1);
    }
    size_t point = std::min(digits.find('.'), digits.size());
    if (point < style.Digits) text.append(style.Digits - point, '0');
    text += digits.substr(0, point);
    // Optional zeros at the end are dropped, then required ones are put back: 2.5 with 0.00# goes
    // from 500 to 5 to 50. A whole 7 with F2 starts with no decimals and gets 00.
    std::string decimals(digits.substr(std::min(point + 1, digits.size())));
    while (decimals.ends_with('0')) decimals.pop_back();
    decimals.resize(std::max(decimals.size(), style.LeastDecimals), '0');
    if (!decimals.empty()) text.append(".").append(decimals);
}

[[noreturn]] void FailPattern(std::string_view pattern, const std::string& reason) {
    throw FormatError("the pattern \"" + std::string(pattern) + "\" " + reason);
}

// Appends a field, the part of a pattern between two braces.
void AppendField(std::string& text, std::string_view field, std::span<const FormatArgument> arguments,
                 std::string_view pattern) {
    size_t colon = std::min(field.find(':'), field.size());
    // Only a comma before the colon starts a width; a later one belongs to the style.
    size_t comma = std::min(field.find(','), colon);
    auto index = ParseNumber<size_t>(field.substr(0, comma));
    auto width = comma < colon ? ParseNumber<int16_t>(field.substr(comma + 1, colon - comma - 1)) : int16_t{0};
    if (!index || !width) FailPattern(pattern, "has a broken field {" + std::string(field) + "}");
    if (*index >= arguments.size()) FailPattern(pattern, "lacks argument " + std::to_string(*index));

    size_t start = text.size();
    arguments[*index].AppendTo(text, field.substr(std::min(colon + 1, field.size())));
    int blanks = std::abs(*width) - static_cast<int>(text.size() - start);
    // A positive width puts the blanks in front, a negative one behind: 42 gets three blanks for 5
    // or -5. A longer value isn't cut.
    if (blanks > 0) text.insert(*width > 0 ? start : text.size(), blanks, ' ');
}

}  // namespace

// Text ignores the style. A value that is neither number nor text is written by its TextForm
// without a style, and as a time with one.
void FormatArgument::AppendTo(std::string& text, std::string_view style) const {
    std::visit(
        [&]<class T>(const T& value) {
            if constexpr (std::is_arithmetic_v<T>) {
                AppendNumber(text, value, style);
            } else if constexpr (std::is_convertible_v<T, std::string_view>) {
                text += value;
            } else if (style.empty()) {
                text += TextForm<T>::Write(value);
            } else {
                text += FormatTime(value, style);
            }
        },
        _value);
}

std::string FormatList(std::string_view pattern, std::span<const FormatArgument> arguments) {
    std::string text;
    for (size_t at = 0; at < pattern.size(); ++at) {
        char sign = pattern[at];
        if (sign != '{' && sign != '}') {
            text += sign;
        } else if (at + 1 < pattern.size() && pattern[at + 1] == sign) {
            // A doubled brace stands for one, and the increment skips the second: "{{{0}}}" with 7
            // gives {7}.
            text += pattern[++at];
        } else {
            size_t end = pattern.find('}', at);
            if (sign == '}' || end == std::string_view::npos) FailPattern(pattern, "has a brace without its partner");
            AppendField(text, pattern.substr(at + 1, end - at - 1), arguments, pattern);
            at = end;
        }
    }
    return text;
}

}  // namespace engine
