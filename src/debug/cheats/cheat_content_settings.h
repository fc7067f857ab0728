#pragma once

#include <string>
#include <vector>

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// The content that cheats refer to by id.
struct CheatContentSettings {
    // The first merge of the game: the piece on the first cell is dragged onto the second.
    std::string OpeningPieceId;
    std::vector<engine::Vector2Int> OpeningCells;
    // The character that the player gets at the end of the first tutorial.
    std::string FirstCharacterId;
    std::vector<std::string> OpeningQuestIds;
    std::string FirstIngredientId;

    std::string SpecialCharacterId;
    std::string AnimalId;
    std::string ZooMapConfigId;
    // Objects in the maps' templates. Each map has some of them.
    std::vector<std::string> WaterObjects;
    std::vector<std::string> BackgroundObjects;

    RECORD(CheatContentSettings, OpeningPieceId, OpeningCells, FirstCharacterId, OpeningQuestIds, FirstIngredientId,
           SpecialCharacterId, AnimalId, ZooMapConfigId, WaterObjects, BackgroundObjects)
};

}  // namespace game
