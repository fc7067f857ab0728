#pragma once

#include <string>
#include <vector>

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// The content that cheats name.
struct CheatContentSettings {
    // The opening merge: the piece on the first cell is dragged onto the second.
    std::string OpeningPieceId;
    std::vector<engine::Vector2Int> OpeningCells;
    // What the opening tutorial ends with.
    std::string FirstCharacterId;
    std::vector<std::string> OpeningQuestIds;
    std::string FirstIngredientId;

    std::string SpecialCharacterId;
    std::string AnimalId;
    std::string ZooMapConfigId;
    // Objects of a level's template; a level has some of them.
    std::vector<std::string> WaterObjects;
    std::vector<std::string> BackgroundObjects;

    RECORD(CheatContentSettings, OpeningPieceId, OpeningCells, FirstCharacterId, OpeningQuestIds, FirstIngredientId,
           SpecialCharacterId, AnimalId, ZooMapConfigId, WaterObjects, BackgroundObjects)
};

}  // namespace game
