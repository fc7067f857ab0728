#pragma once

#include "offers/products/game_product.h"

namespace game {

class ICommandsProcessor;
class IParkHealingLiveOpsService;
class ITwistedAreaServiceAdapter;
class MapLevelService;

// A paid area of the loaded map. Its id is the area's.
class AreaProduct final : public GameProduct {
public:
    AreaProduct(int areaIndex, std::string areaId, const MapLevelService& mapLevels, ICommandsProcessor& commands,
                const IParkHealingLiveOpsService& parkHealing, const ITwistedAreaServiceAdapter& twistedAreas)
        : GameProduct(std::move(areaId)),
          AreaIndex(areaIndex),
          _mapLevels(mapLevels),
          _commands(commands),
          _parkHealing(parkHealing),
          _twistedAreas(twistedAreas) {}

    const int AreaIndex;

    bool CanAdd() const override;
    engine::Task<> AddReward() override;

private:
    const MapLevelService& _mapLevels;
    ICommandsProcessor& _commands;
    const IParkHealingLiveOpsService& _parkHealing;
    const ITwistedAreaServiceAdapter& _twistedAreas;
};

}  // namespace game
