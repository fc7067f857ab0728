/*
 * Answers the questions about goods with fixed values, as there is nothing to make, and sends a
 * tap to the house's popup.
 */
#pragma once

#include <vector>

#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "features/manufacturing/i_house_manufacturing.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
class UIService;
struct GoodsConfig;

// Until houses make goods, a tap on one shows its rank.
class NoHouseManufacturing final : public IHouseManufacturing {
public:
    explicit NoHouseManufacturing(engine::Lazy<UIService> ui) : _ui(ui) {}

    bool AutoCollectManufacturing() const override { return true; }
    // Empty for every house, so the argument isn't looked at.
    std::vector<const GoodsConfig*> GetAvailableGoodsForHouse(const GameEntity&) const override { return {}; }
    // Ignores its arguments and returns a finished task.
    engine::Task<> CollectCompletedGoods(EntityPtr, RewardEntries, bool) override { return engine::DoneTask(); }
    void OpenWindow(const EntityPtr& house) override;

private:
    engine::Lazy<UIService> _ui;
};

}  // namespace game
