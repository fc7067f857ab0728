#pragma once

#include <string>
#include <vector>

#include "engine/time/date_time.h"
#include "save/store/section_provider.h"

namespace game {

struct FloatingMapData {
    std::string MapID;
    int IntervalIndex = 0;
    engine::DateTime IntervalResetTime;
    RECORD(FloatingMapData, MapID, IntervalIndex, IntervalResetTime)
};

struct FloatingData {
    std::vector<FloatingMapData> MapData;
    RECORD(FloatingData, MapData)
};

class FloatingDataProvider : public SectionProvider<FloatingData, "Floatings"> {};

}  // namespace game
