#pragma once

#include <string_view>

#include "engine/records/value_type.h"

// Shared by the writer and the reader of records.
namespace engine::record_json {

inline constexpr std::string_view kTypeMember = "$type";
// The name for a map in "$type", since maps have no class name.
inline constexpr std::string_view kMapName = "Map";

template <class T>
const T& As(const ValueType& type) {
    return static_cast<const T&>(type);
}

}  // namespace engine::record_json
