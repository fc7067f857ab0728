#pragma once

#include "engine/tasks/task.h"

namespace game {

// What happens when an item is dropped on a house.
class IHouseActions {
public:
    virtual ~IHouseActions() = default;

    virtual engine::Task<> AddPartToHouse(int x, int y) = 0;
    virtual engine::Task<> UpgradeHouse(int partX, int partY, int houseX, int houseY) = 0;
};

}  // namespace game
