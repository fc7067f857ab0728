#pragma once

#include <string>

#include "engine/collections/ordered_map.h"
#include "engine/math/color.h"

namespace engine {

// Sets further names for Color::Parse, which come before its own. Null removes them.
void NameColors(const OrderedMap<std::string, Color>* colors);

}  // namespace engine
