#pragma once

#include "save/config/entity_type.h"

namespace game {

class EntityComponents;

// Gives a new entity the components of its kind. Throws std::out_of_range for a number that is no kind.
void AddComponentsOfType(EntityComponents& components, EntityType type);

}  // namespace game
