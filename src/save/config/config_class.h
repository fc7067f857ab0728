#pragma once

#include "engine/records/value_type.h"
#include "save/config/entity_with_id.h"

namespace game {

// The description of the class that a record really has. Throws for a class without DEFINE_CONFIG.
const engine::RecordType& ClassOf(const EntityWithId& record);

}  // namespace game
