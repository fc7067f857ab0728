#pragma once

#include <vector>

#include "engine/time/date_time.h"
#include "save/store/section_provider.h"

namespace game {

struct TrackingData {
    int AviaryIndex = 0;
    engine::DateTime FinishDate;
    RECORD(TrackingData, AviaryIndex, FinishDate)
};

struct AviaryTrackData {
    std::vector<TrackingData> TrackingInfo;
    RECORD(AviaryTrackData, TrackingInfo)
};

class AviaryTrackDataProvider : public SectionProvider<AviaryTrackData, "AviaryTrack"> {};

}  // namespace game
