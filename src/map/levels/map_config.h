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

// Reads content/settings/MapConfig.xml, and adds a map for each file in content/settings/LevelLayout.
std::unique_ptr<MapConfig> LoadMapConfig();

}  // namespace game
