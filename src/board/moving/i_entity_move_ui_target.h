#pragma once

#include "simulation/entities/entity_ptr.h"

namespace game {

// A piece of UI on which an entity may be dropped.
class IEntityMoveUITarget {
public:
    virtual ~IEntityMoveUITarget() = default;
    virtual void Take(const EntityPtr& entity) = 0;
};

}  // namespace game
