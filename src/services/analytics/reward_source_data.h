#pragma once

#include <string>
#include <vector>

#include "engine/records/describe.h"

namespace game {

// For this many units of one reward, another source.
struct RewardEntrySourceData {
    std::string Source;
    std::string RewardID;
    int Amount = 0;
    RECORD(RewardEntrySourceData, Source, RewardID, Amount)
};

// Where rewards or entities come from.
struct RewardSourceData {
    std::string Action;
    std::string Source;
    std::vector<RewardEntrySourceData> OverridenSources;
    RECORD(RewardSourceData, Action, Source, OverridenSources)
};

}  // namespace game
