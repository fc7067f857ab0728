#pragma once

#include <cstdint>
#include <limits>
#include <string>
#include <type_traits>
#include <variant>
#include <vector>

#include "debug/menu/cheat_callbacks.h"
#include "engine/container/type_key.h"

namespace game {

enum class CheatMessageTypes { None, Info, Warning, Error };

struct CheatMessageData {
    CheatMessageTypes MessageType = CheatMessageTypes::None;
    std::string Message;
};

// The type of a cheat's parameter.
struct CheatType {
    enum Kinds { Bool, Integer, Real, Character, Text, Callback, Unsupported };

    Kinds Kind;
    const engine::TypeKey* Key;
    int64_t Min = 0;  // for an integer
    int64_t Max = 0;

    template <class T>
    static constexpr CheatType Of() {
        const engine::TypeKey* key = &engine::kTypeKey<T>;
        if constexpr (std::is_same_v<T, bool>) {
            return {Bool, key};
        } else if constexpr (std::is_same_v<T, char>) {
            return {Character, key};
        } else if constexpr (std::is_integral_v<T>) {
            constexpr auto max = static_cast<int64_t>(std::min<uint64_t>(std::numeric_limits<T>::max(), INT64_MAX));
            return {Integer, key, std::numeric_limits<T>::min(), max};
        } else if constexpr (std::is_floating_point_v<T>) {
            return {Real, key};
        } else if constexpr (std::is_same_v<T, std::string>) {
            return {Text, key};
        } else {
            return {std::is_same_v<T, CheatCallback> ? Callback : Unsupported, key};
        }
    }
};

// An argument or result of a cheat. Numbers, truth values, characters and texts can be converted to each other. This
// throws std::invalid_argument if the value can't be parsed or converted, and std::out_of_range if it doesn't fit.
class CheatValue {
public:
    using List = std::vector<CheatValue>;

    CheatValue() = default;
    CheatValue(bool value) : _value(value) {}
    CheatValue(char value) : _value(value) {}
    template <std::integral T>
    CheatValue(T value) : _value(static_cast<int64_t>(value)) {}
    CheatValue(float value) : _value(value) {}
    CheatValue(double value) : _value(value) {}
    CheatValue(std::string value) : _value(std::move(value)) {}
    CheatValue(const char* value) : _value(std::string(value)) {}
    CheatValue(CheatCallback value) : _value(std::move(value)) {}
    CheatValue(CheatMessageData value) : _value(std::move(value)) {}
    template <class T>
    CheatValue(const std::vector<T>& values) : _value(List(values.begin(), values.end())) {}

    bool IsEmpty() const { return std::holds_alternative<std::monostate>(_value); }
    // Empty when there is no value.
    std::string ToText() const;
    bool ToBool() const;
    double ToReal() const;
    // Null when it contains another type.
    template <class T>
    const T* GetIf() const {
        return std::get_if<T>(&_value);
    }

    CheatValue ConvertedTo(const CheatType& type) const;
    // For a value that was converted to T. Without a value, it returns T's zero.
    template <class T>
    T As() const {
        constexpr CheatType::Kinds kind = CheatType::Of<T>().Kind;
        if constexpr (kind == CheatType::Integer) {
            return IsEmpty() ? T() : static_cast<T>(std::get<int64_t>(_value));
        } else if constexpr (kind == CheatType::Real) {
            return IsEmpty() ? T() : static_cast<T>(ToReal());
        } else if constexpr (kind == CheatType::Unsupported) {
            return T();
        } else {
            return IsEmpty() ? T() : std::get<T>(_value);
        }
    }

private:
    int64_t ToInteger(const CheatType& type) const;
    char ToCharacter() const;
    [[noreturn]] void FailToBe(std::string_view what) const;

    std::variant<std::monostate, bool, char, int64_t, float, double, std::string, CheatCallback, CheatMessageData, List>
        _value;
};

}  // namespace game
