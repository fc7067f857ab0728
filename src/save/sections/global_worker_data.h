#pragma once

#include "engine/time/date_time.h"
#include "save/store/section_provider.h"

namespace game {

struct GlobalWorkerData {
    engine::DateTime AdditionalWorkerEndTime;  // when the additional worker leaves
    RECORD(GlobalWorkerData, AdditionalWorkerEndTime)
};

class GlobalWorkerDataProvider : public SectionProvider<GlobalWorkerData, "GlobalWorkers"> {};

}  // namespace game
