#pragma once

#include <any>
#include <concepts>
#include <span>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <variant>

#include "engine/math/color.h"
#include "engine/records/describe.h"
#include "engine/records/text_form.h"
#include "engine/scene/ref.h"
#include "engine/time/time_span.h"

namespace engine {

class FormatArgument;

// A name leads nowhere, or a value doesn't fit where it should go.
class BindingError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// A value on its way between a view model and a view. It turns into what its receiver takes where that has one plain
// meaning: numbers into each other, anything into text, text into whatever can be authored, none into the default.
class BoundValue {
public:
    BoundValue() = default;
    template <class T>
    requires(!std::is_same_v<T, BoundValue>) BoundValue(const T& value) : _held(Hold(value)) {}

    bool IsNone() const { return std::holds_alternative<std::monostate>(_held); }
    bool IsText() const { return std::holds_alternative<std::string>(_held); }
    // Whether it can be written as a text.
    bool HasText() const;
    // The view model, component or list that it refers to; null for anything else.
    Tracked* Target() const;
    // For a pattern; it borrows from this value.
    FormatArgument ToArgument() const;

    // Throws a BindingError when it doesn't fit.
    template <class T>
    T As() const {
        if constexpr (std::is_same_v<T, BoundValue>) {
            return *this;
        } else if constexpr (std::is_same_v<T, bool>) {
            return ToTruth();
        } else if constexpr (std::is_integral_v<T>) {
            return static_cast<T>(ToInteger());
        } else if constexpr (std::is_floating_point_v<T>) {
            return static_cast<T>(ToNumber());
        } else if constexpr (std::is_enum_v<T>) {
            return static_cast<T>(ToEnum(NamesOf<T>()));
        } else if constexpr (std::is_same_v<T, std::string>) {
            return ToText();
        } else if constexpr (requires(T t) { t.has_value(); }) {
            return IsNone() ? T() : T(As<typename T::value_type>());
        } else {
            return IsNone() ? T() : ToClass<T>();
        }
    }

private:
    struct EnumValue {
        std::span<const EnumName> Names;
        int64_t Number;
    };
    struct Other {
        std::any Value;
        std::string (*Write)(const std::any&);  // null without a text form
    };
    using Held = std::variant<std::monostate, bool, int64_t, float, double, std::string, EnumValue, TimeSpan, Color,
                              Ref<Tracked>, Other>;

    template <class T>
    static std::span<const EnumName> NamesOf() {
        if constexpr (requires { DescribeEnum(T()); }) return DescribeEnum(T());
        return {};
    }

    static Held Refer(const Tracked* target) {
        return target ? Held(Ref<Tracked>(const_cast<Tracked*>(target))) : Held();
    }

    template <class T>
    static Held Hold(const T& value) {
        if constexpr (std::is_same_v<T, bool> || std::is_floating_point_v<T> || std::is_same_v<T, TimeSpan> ||
                      std::is_same_v<T, Color>) {
            return value;
        } else if constexpr (std::is_integral_v<T>) {
            return static_cast<int64_t>(value);
        } else if constexpr (std::is_enum_v<T>) {
            return EnumValue{NamesOf<T>(), static_cast<int64_t>(value)};
        } else if constexpr (std::is_convertible_v<const T&, std::string_view>) {
            return std::string(std::string_view(value));
        } else if constexpr (requires { value.has_value(); }) {
            return value ? Hold(*value) : Held();
        } else if constexpr (std::is_base_of_v<Tracked, T>) {
            return Refer(&value);
        } else if constexpr (requires { Refer(&*value); }) {
            return Refer(value ? &*value : nullptr);
        } else if constexpr (requires { value.ToText(); }) {
            return Other{value,
                         [](const std::any& held) { return std::string(std::any_cast<const T&>(held).ToText()); }};
        } else if constexpr (requires { TextForm<T>::Write(value); }) {
            return Other{value, [](const std::any& held) {
                             return std::string(std::string_view(TextForm<T>::Write(std::any_cast<const T&>(held))));
                         }};
        } else {
            return Other{value, nullptr};
        }
    }

    template <class T>
    T ToClass() const {
        if constexpr (std::is_same_v<T, TimeSpan> || std::is_same_v<T, Color>) {
            if (const T* same = std::get_if<T>(&_held)) return *same;
        } else if constexpr (requires(T t) { t.WasSet(); }) {
            if (auto* target = dynamic_cast<decltype(T().Get())>(Target())) return target;
        } else if (const Other* other = std::get_if<Other>(&_held)) {
            if (const T* same = std::any_cast<T>(&other->Value)) return *same;
        }
        if constexpr (requires(T t) { TextForm<T>::Read(t, ""); }) {
            if (T read{}; TextForm<T>::Read(read, ToText())) return read;
        } else if constexpr (requires {
                                 { *T::Parse("") } -> std::convertible_to<T>;
                             }) {
            if (auto parsed = T::Parse(ToText())) return *parsed;
        }
        FailAs("a value of this kind");
    }

    bool ToTruth() const;
    int64_t ToInteger() const;
    double ToNumber() const;
    int64_t ToEnum(std::span<const EnumName> names) const;
    std::string ToText() const;
    [[noreturn]] void FailAs(std::string_view wanted) const;

    Held _held;
};

}  // namespace engine
