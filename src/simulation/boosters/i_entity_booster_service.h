#pragma once

#include "engine/math/vector.h"

namespace game {

// Uses boosters on the board, after the player has confirmed it.
class IEntityBoosterService {
public:
    virtual ~IEntityBoosterService() = default;

    // For a general booster, used from its popup.
    virtual void UseBooster(engine::Vector2Int cell) = 0;
    // For a target booster that was dropped on another entity.
    virtual void UseBooster(engine::Vector2Int cell, engine::Vector2Int targetCell) = 0;
};

}  // namespace game
