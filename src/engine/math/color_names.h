#pragma once

#include <string>

#include "engine/collections/ordered_map.h"
#include "engine/math/color.h"

namespace engine {

// Names that Color::Parse knows before its own, until this is called again; null for none.
void NameColors(const OrderedMap<std::string, Color>* colors);

}  // namespace engine
