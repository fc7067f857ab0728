#pragma once

#include <vector>

#include "save/store/section_provider.h"

namespace game {

struct ObstructedMapObjectsData {
    std::vector<int> ObstructedEntitiesIndices;
    RECORD(ObstructedMapObjectsData, ObstructedEntitiesIndices)
};

class ObstructedEntitiesDataProvider : public SectionProvider<ObstructedMapObjectsData, "Obstructed"> {};

}  // namespace game
