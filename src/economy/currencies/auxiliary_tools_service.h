#pragma once

#include "map/levels/map_level_service.h"

namespace game {

class AuxiliaryToolsService {
public:
    explicit AuxiliaryToolsService(MapLevelService& mapLevels) : _mapLevels(mapLevels) {}

    // On an event island, sorting tools are free: the player needs none in the wallet.
    bool IsFreeTool() const { return _mapLevels.GetLevelType() == MapLevelType::LiveOpsIsland; }

private:
    MapLevelService& _mapLevels;
};

}  // namespace game
