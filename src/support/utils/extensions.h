#pragma once

#include <algorithm>
#include <any>
#include <cstdint>
#include <map>
#include <optional>
#include <vector>

#include "engine/records/describe.h"

namespace game::support {

namespace DictionaryExtensions {

using Properties = std::map<uint8_t, std::any>;

// Whether the key exists, even without a value. Throws std::bad_any_cast for a value of another type.
template <class T>
bool GetProperty(const Properties& properties, uint8_t key, std::optional<T>& value) {
    value.reset();
    auto found = properties.find(key);
    if (found == properties.end()) return false;
    if (found->second.has_value()) value = std::any_cast<T>(found->second);
    return true;
}

template <class T>
std::optional<T> GetProperty(const Properties& properties, uint8_t key) {
    std::optional<T> value;
    GetProperty(properties, key, value);
    return value;
}

}  // namespace DictionaryExtensions

namespace EnumExtensions {

// All values of ENUM_NAMES, in ascending order as unsigned numbers.
template <class T>
std::vector<T> GetValues() {
    std::vector<T> values;
    for (const engine::EnumName& name : DescribeEnum(T())) values.push_back(static_cast<T>(name.Value));
    std::ranges::sort(values, {}, [](T value) { return static_cast<std::make_unsigned_t<T>>(value); });
    return values;
}

}  // namespace EnumExtensions
}  // namespace game::support
