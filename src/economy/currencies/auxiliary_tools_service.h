#pragma once

#include "map/levels/map_level_service.h"

namespace game {

class AuxiliaryToolsService {
public:
    explicit AuxiliaryToolsService(MapLevelService& mapLevels) : _mapLevels(mapLevels) {}

    // On an event island the sorting tools are neither needed in the wallet nor spent.
    bool IsFreeTool() const { return _mapLevels.GetLevelType() == MapLevelType::LiveOpsIsland; }

private:
    MapLevelService& _mapLevels;
};

}  // namespace game
