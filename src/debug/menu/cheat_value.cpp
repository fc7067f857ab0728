/*
 * Converts the loosely typed values of the debug menu to the types that cheats take. ConvertedTo
 * picks the conversion by the kind of the parameter. Truth values and integers fall back on ToReal
 * for what is neither text nor already whole, and a value that can't be converted ends in
 * FailToBe, which throws.
 */
#include "debug/menu/cheat_value.h"

#include <cmath>
#include <stdexcept>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"

namespace game {

using namespace engine;

std::string CheatValue::ToText() const {
    auto text = []<class T>(const T& value) -> std::string {
        if constexpr (std::is_arithmetic_v<T> || std::is_same_v<T, std::string>) return engine::ToText(value);
        if constexpr (std::is_same_v<T, CheatMessageData>) return value.Message;
        return {};
    };
    return std::visit(text, _value);
}

bool CheatValue::ToBool() const {
    const auto* text = GetIf<std::string>();
    // Any number but 0 is true, so 0.5 gives true.
    if (!text) return ToReal() != 0;
    std::string word = Lowered(Trimmed(*text));
    if (word != "true" && word != "false") FailToBe("true or false");
    return word == "true";
}

double CheatValue::ToReal() const {
    auto real = []<class T>(const T& value) -> std::optional<double> {
        if constexpr (std::is_arithmetic_v<T>) return static_cast<double>(value);
        if constexpr (std::is_same_v<T, std::string>) return ParseNumber<double>(value);
        return std::nullopt;
    };
    std::optional<double> number = std::visit(real, _value);
    if (!number || !std::isfinite(*number)) FailToBe("a number");
    return *number;
}

int64_t CheatValue::ToInteger(const CheatType& type) const {
    std::optional<int64_t> number;
    if (const auto* whole = GetIf<int64_t>()) {
        // Taken as it is, since a double would lose digits above 2^53.
        number = *whole;
    } else if (const auto* text = GetIf<std::string>()) {
        number = ParseNumber<int64_t>(*text);
        if (!number) FailToBe("a whole number");
    } else if (double rounded = std::nearbyint(ToReal()); std::abs(rounded) < 0x1p63) {
        // In the default rounding mode halves go to the even neighbour: 2.5 gives 2, 3.5 gives 4.
        // From 2^63 on, the cast would be undefined, so the number stays empty and the check below
        // throws.
        number = static_cast<int64_t>(rounded);
    }
    if (!number || *number < type.Min || *number > type.Max)
        throw std::out_of_range(Format("{0} doesn't fit into {1}", ToText(), type.Key->Name()));
    return *number;
}

char CheatValue::ToCharacter() const {
    // A whole number is a character code: 65 gives 'A', and 256 throws out_of_range. The text "65"
    // fails below, because it has two characters.
    if (GetIf<int64_t>()) return static_cast<char>(ToInteger(CheatType::Of<uint8_t>()));
    std::string text = ToText();
    if (text.size() != 1) FailToBe("one character");
    return text[0];
}

CheatValue CheatValue::ConvertedTo(const CheatType& type) const {
    switch (type.Kind) {
        case CheatType::Bool: return ToBool();
        case CheatType::Integer: return ToInteger(type);
        case CheatType::Real: return ToReal();
        case CheatType::Character: return ToCharacter();
        case CheatType::Text:
            // ToText gives an empty text for these, so they are refused here.
            if (GetIf<CheatCallback>() || GetIf<List>()) break;
            return ToText();
        case CheatType::Callback:
            // An empty value may pass, and As then returns a null callback.
            if (IsEmpty() || GetIf<CheatCallback>()) return *this;
            break;
        case CheatType::Unsupported: break;
    }
    FailToBe("a " + type.Key->Name());
}

void CheatValue::FailToBe(std::string_view what) const {
    throw std::invalid_argument(Format("\"{0}\" is not {1}", ToText(), what));
}

}  // namespace game
