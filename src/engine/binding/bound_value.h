#pragma once

#include <any>
#include <array>
#include <concepts>
#include <cstring>
#include <span>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <variant>

#include "engine/math/color.h"
#include "engine/records/describe.h"
#include "engine/records/text_form.h"
#include "engine/scene/ref.h"
#include "engine/time/time_span.h"

namespace engine {

class FormatArgument;

// Thrown for an unknown name, or for a value of the wrong type.
class BindingError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// A value that is passed between a view model and a view. It is converted to the type that the receiver needs if there
// is one obvious way: between numbers, from anything to text, from text to anything that can be authored, and from an
// empty value to the default.
class BoundValue {
public:
    // All functions that use the variant are in the source file: it takes long to compile, and every view model would
    // include it.
    BoundValue();
    BoundValue(const BoundValue& other);
    BoundValue(BoundValue&& other) noexcept;
    BoundValue& operator=(BoundValue other);
    ~BoundValue();
    template <class T>
    requires(!std::is_same_v<T, BoundValue>)
    BoundValue(const T& value) : BoundValue() {
        Hold(value);
    }

    bool IsNone() const;
    bool IsText() const;
    // Whether it can be written as a text.
    bool HasText() const;
    // The view model, component or list that it refers to; null for anything else.
    Tracked* Target() const;
    // For a pattern. Refers to this value, so it must not outlive it.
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
    // Small values without a text form, like the times of a countdown. They are stored in place, since they change all
    // the time.
    struct Plain {
        const std::type_info* Type;
        std::array<std::byte, 16> Bytes;
    };
    template <class T>
    static constexpr bool kIsPlain = std::is_trivially_copyable_v<T> && sizeof(T) <= sizeof(Plain::Bytes);
    struct Other {
        std::any Value;
        std::string (*Write)(const std::any&);  // null without a text form
    };
    using Held = std::variant<std::monostate, bool, int64_t, float, double, std::string, EnumValue, TimeSpan, Color,
                              Ref<Tracked>, Plain, Other>;

    template <class T>
    static std::span<const EnumName> NamesOf() {
        if constexpr (requires { DescribeEnum(T()); }) return DescribeEnum(T());
        return {};
    }

    template <class T>
    void Hold(const T& value) {
        if constexpr (std::is_same_v<T, bool> || std::is_floating_point_v<T> || std::is_same_v<T, TimeSpan> ||
                      std::is_same_v<T, Color>) {
            Set(value);
        } else if constexpr (std::is_integral_v<T>) {
            Set(static_cast<int64_t>(value));
        } else if constexpr (std::is_enum_v<T>) {
            Set(EnumValue{NamesOf<T>(), static_cast<int64_t>(value)});
        } else if constexpr (std::is_convertible_v<const T&, std::string_view>) {
            SetText(value);
        } else if constexpr (requires { value.has_value(); }) {
            if (value) Hold(*value);
        } else if constexpr (std::is_base_of_v<Tracked, T>) {
            Refer(&value);
        } else if constexpr (requires { Refer(&*value); }) {
            if (value) Refer(&*value);
        } else if constexpr (requires { value.ToText(); }) {
            Set(Other{value, [](const std::any& held) { return std::string(std::any_cast<const T&>(held).ToText()); }});
        } else if constexpr (requires { TextForm<T>::Write(value); }) {
            Set(Other{value, [](const std::any& held) {
                          return std::string(std::string_view(TextForm<T>::Write(std::any_cast<const T&>(held))));
                      }});
        } else if constexpr (kIsPlain<T>) {
            Plain plain{&typeid(T), {}};
            std::memcpy(plain.Bytes.data(), &value, sizeof(T));
            Set(plain);
        } else {
            Set(Other{value, nullptr});
        }
    }

    // Both only for the types that Held can hold.
    template <class T>
    void Set(T value);
    template <class T>
    const T* GetIf() const;
    void SetText(std::string_view text);
    void Refer(const Tracked* target);

    template <class T>
    T ToClass() const {
        if constexpr (std::is_same_v<T, TimeSpan> || std::is_same_v<T, Color>) {
            if (const T* same = GetIf<T>()) return *same;
        } else if constexpr (requires(T t) { t.WasSet(); }) {
            if (auto* target = dynamic_cast<decltype(T().Get())>(Target())) return target;
        } else if (const Other* other = GetIf<Other>()) {
            if (const T* same = std::any_cast<T>(&other->Value)) return *same;
        } else if constexpr (kIsPlain<T>) {
            if (const Plain* plain = GetIf<Plain>(); plain && *plain->Type == typeid(T)) {
                T same;
                std::memcpy(&same, plain->Bytes.data(), sizeof(T));
                return same;
            }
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
