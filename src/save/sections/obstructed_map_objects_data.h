#pragma once

#include <string>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "save/store/section_provider.h"

namespace game {

// Each level counts its entities by itself, so each has its own list.
struct ObstructedMapObjectsData {
    std::vector<int> ObstructedEntitiesIndices;  // of the loaded level
    std::string LevelId;                         // of that level; empty in saves that knew only one list
    engine::OrderedMap<std::string, std::vector<int>> OfOtherLevels;
    RECORD(ObstructedMapObjectsData, ObstructedEntitiesIndices, LevelId, OfOtherLevels)

    // Puts the present list aside and takes that of the level.
    void SwitchTo(const std::string& levelId);
};

class ObstructedEntitiesDataProvider : public SectionProvider<ObstructedMapObjectsData, "Obstructed"> {};

}  // namespace game
