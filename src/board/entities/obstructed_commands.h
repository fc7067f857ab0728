#pragma once

#include "engine/records/describe.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

struct AddEntityToObstructedCommand {
    EntityPtr Entity;
    RECORD(AddEntityToObstructedCommand, Entity)
};

struct RemoveEntityFromObstructedCommand {
    EntityPtr Entity;
    RECORD(RemoveEntityFromObstructedCommand, Entity)
};

}  // namespace game
