#pragma once

#include <string>
#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/rewards/reward_view_type.h"

namespace game {

class RewardObjectViewBase;

// Rewards that lie on the map, outside the grid, until the player collects them.
struct RewardObject {
    virtual ~RewardObject() = default;

    int Index = 0;  // unique within its map level
    std::vector<RewardEntry> Rewards;
    engine::Ref<RewardObjectViewBase> View;
    engine::Vector2 StoredPosition;
    RewardViewType ViewType = RewardViewType::Default;
    RECORD(RewardObject, Index, Rewards, ViewType)

    // That of its view while it has one.
    engine::Vector2 Position() const;
};

// Granted for another map level than the loaded one.
struct ExtendedRewardObject : RewardObject {
    std::string MapID;
    RECORD_FROM(RewardObject, ExtendedRewardObject, MapID)
};

}  // namespace game
