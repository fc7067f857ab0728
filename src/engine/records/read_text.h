#pragma once

#include <string_view>

#include "engine/records/value_type.h"

namespace engine {

// Reads a single value as authored: "true", "12", "0.5", a name of an enumeration, or a type's own text form. Lists of
// single values are separated by ";". False when the text doesn't fit the type.
bool ReadText(const ValueType& type, void* value, std::string_view text);

}  // namespace engine
