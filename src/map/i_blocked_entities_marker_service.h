#pragma once

#include "engine/math/vector.h"

namespace game {

// Points at the entity that must be removed before a hidden cell is uncovered.
class IBlockedEntitiesMarkerService {
public:
    virtual ~IBlockedEntitiesMarkerService() = default;
    virtual void ShowMarker(engine::Vector2Int cell) = 0;
};

}  // namespace game
