#pragma once

#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>

#include "engine/scene/ref.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/utils/class_name.h"

// The types that a route can hold: texts, enumerations with ENUM_NAMES, and numbers and bools, which may be optional.
namespace game {

namespace detail {
template <class T>
inline constexpr bool kIsRouteNumber = std::is_arithmetic_v<T> && !std::is_same_v<T, int8_t>;

std::optional<bool> ParseRouteBool(std::string_view text);
std::optional<int64_t> ParseRouteEnum(std::string_view text, std::span<const engine::EnumName> names);
[[noreturn]] void ThrowBadRouteValue(const std::optional<std::string>& text, const std::type_info& type);
[[noreturn]] void ThrowUnsupportedRouteType(const std::type_info& type);
}  // namespace detail

// Only such parameters may be left out of a route.
template <class T>
inline constexpr bool kIsNullable = false;
template <class T>
inline constexpr bool kIsNullable<std::optional<T>> = std::is_arithmetic_v<T> || std::is_enum_v<T>;

// Objects aren't written into a route, and arrive as null.
template <class T>
inline constexpr bool kIsObjectRef = false;
template <class T>
inline constexpr bool kIsObjectRef<engine::Ref<T>> = true;

template <class T>
std::string WriteRouteValue(const T& value) {
    if constexpr (kIsNullable<T>) {
        return value ? WriteRouteValue(*value) : "";
    } else if constexpr (std::is_integral_v<T> && !std::is_same_v<T, bool>) {
        return std::to_string(value);
    } else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T> ||
                         std::is_convertible_v<const T&, std::string_view>) {
        return engine::ToText(value);
    } else {
        return FullClassName(typeid(T));
    }
}

// Throws std::invalid_argument for a text that isn't a T, and for a T that a route can't hold.
template <class T>
T ParseRouteValue(const std::optional<std::string>& text) {
    if constexpr (std::is_same_v<T, std::string>) {
        return text.value_or("");
    } else if constexpr (kIsNullable<T>) {
        if constexpr (!detail::kIsRouteNumber<typename T::value_type>) detail::ThrowUnsupportedRouteType(typeid(T));
        return ParseRouteValue<typename T::value_type>(text);
    } else if constexpr (std::is_enum_v<T>) {
        auto value = text ? detail::ParseRouteEnum(*text, DescribeEnum(T())) : std::nullopt;
        if (!value) detail::ThrowBadRouteValue(text, typeid(T));
        return static_cast<T>(*value);
    } else if constexpr (detail::kIsRouteNumber<T>) {
        if (!text) detail::ThrowBadRouteValue(text, typeid(T));
        std::optional<T> value;
        if constexpr (std::is_same_v<T, bool>) {
            value = detail::ParseRouteBool(*text);
        } else if constexpr (std::is_floating_point_v<T>) {
            value = engine::ParseNumber<T>(engine::Replaced(*text, ",", ""));  // commas group the digits
        } else {
            value = engine::ParseNumber<T>(*text);
        }
        if (!value) detail::ThrowBadRouteValue(text, typeid(T));
        return *value;
    } else {
        detail::ThrowUnsupportedRouteType(typeid(T));
    }
}

}  // namespace game
