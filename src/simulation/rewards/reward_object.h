#pragma once

#include <string>
#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/rewards/reward_view_type.h"

namespace game {

class RewardObjectViewBase;

// Rewards that wait on the map, outside the grid, until the player collects them.
struct RewardObject {
    virtual ~RewardObject() = default;

    int Index = 0;  // unique on its map
    std::vector<RewardEntry> Rewards;
    engine::Ref<RewardObjectViewBase> View;
    engine::Vector2 StoredPosition;
    RewardViewType ViewType = RewardViewType::Default;
    RECORD(RewardObject, Index, Rewards, ViewType)

    // The position of its view, if there is one.
    engine::Vector2 Position() const;
};

// A reward object for another map than the loaded one.
struct ExtendedRewardObject : RewardObject {
    std::string MapID;
    RECORD_FROM(RewardObject, ExtendedRewardObject, MapID)
};

}  // namespace game
