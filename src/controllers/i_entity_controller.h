#pragma once

#include "engine/tasks/task.h"

namespace game {

// The player's operations on the board.
class IEntityController {
public:
    virtual ~IEntityController() = default;

    virtual engine::Task<> UnlockArea(int areaIndex) = 0;
};

}  // namespace game
