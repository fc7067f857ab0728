#pragma once

#include "engine/math/vector.h"

namespace game {

// Uses the boosters that stand on the board, once the player has confirmed it.
class IEntityBoosterService {
public:
    virtual ~IEntityBoosterService() = default;

    // A general booster, from its popup.
    virtual void UseBooster(engine::Vector2Int cell) = 0;
    // A target booster that was dropped on another entity.
    virtual void UseBooster(engine::Vector2Int cell, engine::Vector2Int targetCell) = 0;
};

}  // namespace game
