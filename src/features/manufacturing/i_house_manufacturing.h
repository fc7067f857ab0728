#pragma once

#include <vector>

#include "engine/tasks/task.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
struct GoodsConfig;

// What a house on the board asks of its production line.
class IHouseManufacturing {
public:
    virtual ~IHouseManufacturing() = default;

    // Goods that are unlocked and whose ingredients the player holds, in the catalogue's order.
    virtual bool AutoCollectManufacturing() const = 0;
    // Those that are unlocked and whose ingredients the player holds, in the catalogue's order.
    virtual std::vector<const GoodsConfig*> GetAvailableGoodsForHouse(const GameEntity& house) const = 0;
    // Takes these goods off the house's shelf.
    virtual engine::Task<> CollectCompletedGoods(EntityPtr house, RewardEntries goods, bool withSave) = 0;
    // Queues the window of a finished house.
    virtual void OpenWindow(const EntityPtr& house) = 0;
};

}  // namespace game
