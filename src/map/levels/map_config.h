#pragma once

#include <memory>
#include <vector>

#include "map/levels/level_config.h"

namespace game {

struct MapConfig {
    engine::Vector2 CellSize;
    engine::Vector2 CellOffset;
    std::vector<LevelConfig> Levels;
    RECORD(MapConfig, CellSize, CellOffset)
};

// content/settings/MapConfig.xml, with one level for each file in content/settings/LevelLayout.
std::unique_ptr<MapConfig> LoadMapConfig();

}  // namespace game
