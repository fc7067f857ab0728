#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/template.h"
#include "map/camera/camera_border_parameters.h"
#include "map/grid/block_directions.h"

namespace game {

// The layout of one map level. Designers write it as a LevelLayout.
struct LevelConfig {
    struct Cell {
        int AreaIndex = 0;
        bool IsAccessible = false;
        bool IgnoreFog = false;
        uint8_t BiomeIndex = 0;
        std::string EntityId;  // what stands here in a new game; may be empty
        game::BlockDirections BlockDirections = game::BlockDirections::None;
        engine::Vector2Int SelfDestroyOnCellCleared;
    };
    struct CellsRow {
        std::vector<Cell> Cells;
    };
    struct CellPresetData {
        int X = 0;
        int Y = 0;
        std::string EntityId;
        RECORD(CellPresetData, X, Y, EntityId)
    };
    struct AreaCellPreset {
        std::string PresetId;
        std::vector<CellPresetData> Cells;
        RECORD(AreaCellPreset, PresetId, Cells)
    };
    struct AreaData {
        int AreaIndex = 0;
        std::vector<engine::Vector2Int> StartingPositions;  // the area's cells are uncovered from these
        std::vector<AreaCellPreset> CellPresets;
        RECORD(AreaData, AreaIndex, StartingPositions, CellPresets)
    };

    std::string Id;
    engine::TemplateRef Template;
    engine::Vector3 Position;
    std::vector<AreaData> Areas;
    std::vector<CellsRow> Cells;
    CameraBorderParameters CameraBorders;
    engine::Vector3 CameraDefaultPosition;
    std::vector<std::string> EntityPresets;

    // Both throw when there is none.
    const Cell& GetCell(engine::Vector2Int cell) const;
    const AreaData& GetAreaData(int areaIndex) const;

    // Mirrors a square layout on its diagonal, to help its author. Blocked sides and linked cells are lost.
    void RotateLeft();
};

}  // namespace game
