#pragma once

#include <string_view>

#include "engine/records/value_type.h"

// What the writer and the reader of records share.
namespace engine::record_json {

inline constexpr std::string_view kTypeMember = "$type";
// What "$type" calls a map, which has no class of its own.
inline constexpr std::string_view kMapName = "Map";

template <class T>
const T& As(const ValueType& type) {
    return static_cast<const T&>(type);
}

}  // namespace engine::record_json
