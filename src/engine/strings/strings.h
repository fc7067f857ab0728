#pragma once

#include <charconv>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Functions for texts, independent of the device's language.
namespace engine {

std::string_view Trimmed(std::string_view text);

enum class EmptyPieces { Keep, Drop };
// "a;;b" has three pieces and the empty text one, unless empty ones are dropped.
std::vector<std::string> Split(std::string_view text, char separator, EmptyPieces empty = EmptyPieces::Keep);

template <class Texts>
std::string Join(const Texts& texts, std::string_view separator) {
    std::string joined;
    bool isFirst = true;
    for (const auto& text : texts) {
        if (!isFirst) joined += separator;
        joined += text;
        isFirst = false;
    }
    return joined;
}

inline bool Contains(std::string_view text, std::string_view part) { return text.find(part) != std::string_view::npos; }
// The text with every occurrence replaced.
std::string Replaced(std::string_view text, std::string_view part, std::string_view by);
// Changes the letters A to Z only.
std::string Lowered(std::string_view text);

// Reads an integer or a floating-point number, which may have a sign and blanks around it. Empty for anything else.
template <class Number>
std::optional<Number> ParseNumber(std::string_view text) {
    text = Trimmed(text);
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    Number number{};
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return number;
}

// For unordered maps with text keys that are searched by std::string_view: std::unordered_map<…, TextHash,
// std::equal_to<>>
struct TextHash {
    using is_transparent = void;
    size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
};

}  // namespace engine
