#pragma once

#include <string>

#include "engine/collections/ordered_map.h"
#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

// Maps that templates and settings can fill.
using StringDictionary = engine::OrderedMap<std::string, std::string>;
using TransformDictionary = engine::OrderedMap<std::string, engine::Ref<engine::Object>>;

}  // namespace game
