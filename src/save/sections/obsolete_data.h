#pragma once

#include <memory>
#include <string>
#include <vector>

#include "framework/rewards/reward_entry.h"
#include "save/store/section_provider.h"

namespace game {

// An entity of an event that has ended, and what the player gets for it.
struct ObsoleteEntityData {
    std::string LevelId;
    int Index = 0;
    std::vector<std::shared_ptr<RewardEntry>> Rewards;
    RECORD(ObsoleteEntityData, LevelId, Index, Rewards)
};

struct ObsoleteData {
    std::vector<ObsoleteEntityData> ObsoleteEntities;

    static const engine::RecordTable& NamedTypes();
    RECORD(ObsoleteData, ObsoleteEntities)
};

class ObsoleteDataProvider : public SectionProvider<ObsoleteData, "Obsolete"> {};

}  // namespace game
