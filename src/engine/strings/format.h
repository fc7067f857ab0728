#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>

#include "engine/records/describe.h"
#include "engine/time/date_time.h"

// Formats values into texts, independent of the device's language:
namespace engine {

// Thrown when a pattern is invalid or names a missing argument.
class FormatError : public std::invalid_argument {
public:
    using std::invalid_argument::invalid_argument;
};

// One value for a pattern. Refers to the text from which it is made.
class FormatArgument {
public:
    FormatArgument() = default;
    template <class T>
    FormatArgument(const T& value) : _value(Held(value)) {}

    void AppendTo(std::string& text, std::string_view style = {}) const;

private:
    using Value = std::variant<std::string_view, std::string, int64_t, float, double, DateTime, TimeSpan>;

    template <class T>
    static Value Held(const T& value) {
        if constexpr (std::is_same_v<T, bool>) {
            return std::string_view(value ? "True" : "False");
        } else if constexpr (std::is_same_v<T, char>) {
            return std::string_view(&value, 1);
        } else if constexpr (std::is_integral_v<T>) {
            return static_cast<int64_t>(value);
        } else if constexpr (std::is_enum_v<T>) {
            if constexpr (requires { DescribeEnum(value); }) {
                for (const EnumName& name : DescribeEnum(value)) {
                    if (name.Value == static_cast<int64_t>(value)) return name.Name;
                }
            }
            return static_cast<int64_t>(value);
        } else if constexpr (std::is_convertible_v<const T&, std::string_view>) {
            return std::string_view(value);
        } else if constexpr (requires { value.ToText(); }) {
            return std::string(value.ToText());
        } else if constexpr (requires { value.has_value(); }) {
            return value ? Held(*value) : std::string_view();
        } else if constexpr (std::is_constructible_v<Value, T>) {
            return value;
        } else {
            return std::string(std::string_view(TextForm<T>::Write(value)));
        }
    }

    Value _value;
};

// "{index}", "{index:style}" and "{index,width}" stand for arguments, "{{" and "}}" for braces. Styles of numbers: "00"
// or "D2" for at least two digits, "F2" or "0.00" for two decimals, "0.##" for at most two.
std::string FormatList(std::string_view pattern, std::span<const FormatArgument> arguments);

template <class... Arguments>
std::string Format(std::string_view pattern, const Arguments&... arguments) {
    return FormatList(pattern, std::array<FormatArgument, sizeof...(Arguments)>{FormatArgument(arguments)...});
}

// A single value in the form that Format writes.
template <class T>
std::string ToText(const T& value) {
    std::string text;
    FormatArgument(value).AppendTo(text);
    return text;
}

// The value of an enumeration by its exact name.
template <class Enum>
std::optional<Enum> ParseEnum(std::string_view name) {
    for (const EnumName& known : DescribeEnum(Enum())) {
        if (known.Name == name) return static_cast<Enum>(known.Value);
    }
    return std::nullopt;
}

}  // namespace engine
