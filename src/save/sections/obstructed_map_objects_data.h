#pragma once

#include <string>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "save/store/section_provider.h"

namespace game {

// Entities are numbered within their level, so each level has a list of its own.
struct ObstructedMapObjectsData {
    std::vector<int> ObstructedEntitiesIndices;  // of the loaded level
    std::string LevelId;                         // the loaded level; empty in older saves, which have only one list
    engine::OrderedMap<std::string, std::vector<int>> OfOtherLevels;
    RECORD(ObstructedMapObjectsData, ObstructedEntitiesIndices, LevelId, OfOtherLevels)

    // Stores the present list and switches to that of the given level.
    void SwitchTo(const std::string& levelId);
};

class ObstructedEntitiesDataProvider : public SectionProvider<ObstructedMapObjectsData, "Obstructed"> {};

}  // namespace game
