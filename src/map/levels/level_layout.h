#pragma once

#include <string>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "map/levels/level_config.h"

namespace game {

// A map's layout in its authored form (content/settings/LevelLayout): rows of signs, what each sign means, and a list
// of items.
struct LevelLayout {
    // The ground of all cells with the same sign.
    struct Ground {
        int AreaIndex = 0;
        bool IsAccessible = true;
        bool IgnoreFog = false;
        uint8_t BiomeIndex = 0;
        RECORD(Ground, AreaIndex, IsAccessible, IgnoreFog, BiomeIndex)
    };
    struct Item {
        std::string Id;
        std::vector<engine::Vector2Int> At;
        std::vector<BlockDirections> Blocks;  // the neighbours that stay hidden until it is removed
        engine::Vector2Int SelfDestroyOnCellCleared;
        RECORD(Item, Id, At, Blocks, SelfDestroyOnCellCleared)
    };

    std::string Id;
    engine::TemplateRef Template;
    engine::Vector3 Position;
    engine::OrderedMap<std::string, Ground> Legend;
    std::vector<std::string> Rows;  // signs, separated by spaces
    std::vector<LevelConfig::AreaData> Areas;
    std::vector<Item> Items;
    std::vector<std::string> EntityPresets;
    CameraBorderParameters CameraBorders;
    engine::Vector3 CameraDefaultPosition;
    RECORD(LevelLayout, Id, Template, Position, Legend, Rows, Areas, Items, EntityPresets, CameraBorders,
           CameraDefaultPosition)

    // Throws a TemplateError that says what is wrong with the layout, and where.
    LevelConfig ToConfig() const;
};

}  // namespace game
