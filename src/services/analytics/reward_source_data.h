#pragma once

#include <string>
#include <vector>

#include "engine/records/describe.h"

namespace game {

// Another source for so many of one reward.
struct RewardEntrySourceData {
    std::string Source;
    std::string RewardID;
    int Amount = 0;
    RECORD(RewardEntrySourceData, Source, RewardID, Amount)
};

// What produced rewards or entities.
struct RewardSourceData {
    std::string Action;
    std::string Source;
    std::vector<RewardEntrySourceData> OverridenSources;
    RECORD(RewardSourceData, Action, Source, OverridenSources)
};

}  // namespace game
