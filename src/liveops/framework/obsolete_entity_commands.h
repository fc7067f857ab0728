#pragma once

#include "engine/records/describe.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

// The handlers of these come with the events that leave such entities behind.

// Fixes what the player gets for the entity, in its obsolete record.
struct CalculateEntityObsoleteRewardsCommand {
    EntityPtr Entity;
    RECORD(CalculateEntityObsoleteRewardsCommand, Entity)
};

// Destroys the entity and its record, and creates the rewards of that around its cell.
struct ReplaceObsoleteEntityCommand {
    EntityPtr Entity;
    RECORD(ReplaceObsoleteEntityCommand, Entity)
};

}  // namespace game
