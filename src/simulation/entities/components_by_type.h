#pragma once

#include "save/config/entity_type.h"

namespace game {

class EntityComponents;

// Adds the components for this type of entity. Throws std::out_of_range for an unknown type.
void AddComponentsOfType(EntityComponents& components, EntityType type);

}  // namespace game
