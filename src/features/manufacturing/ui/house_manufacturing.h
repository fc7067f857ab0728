/*
 * Implements the interface through which a house reaches its production. Questions are answered
 * directly, collecting returns a task to be awaited, and opening the window goes through the UI
 * service. The services are held by reference and have to outlive this object.
 */
#pragma once

#include <vector>

#include "engine/container/injected.h"
#include "features/manufacturing/i_house_manufacturing.h"

namespace game {

class ICommandsProcessor;
class ManufacturingHelperService;
class ManufacturingService;
class UIService;

// Joins a house on the board to its line and its window.
class HouseManufacturing final : public IHouseManufacturing {
public:
    HouseManufacturing(ManufacturingService& manufacturing, ManufacturingHelperService& catalogue,
                       ICommandsProcessor& commands, engine::Lazy<UIService> ui)
        : _manufacturing(manufacturing), _catalogue(catalogue), _commands(commands), _ui(ui) {}

    bool AutoCollectManufacturing() const override;
    std::vector<const GoodsConfig*> GetAvailableGoodsForHouse(const GameEntity& house) const override;
    engine::Task<> CollectCompletedGoods(EntityPtr house, RewardEntries goods, bool withSave) override;
    void OpenWindow(const EntityPtr& house) override;

private:
    ManufacturingService& _manufacturing;
    ManufacturingHelperService& _catalogue;
    ICommandsProcessor& _commands;
    // Used first in OpenWindow, so building this object makes no call on the UI service.
    engine::Lazy<UIService> _ui;
};

}  // namespace game
