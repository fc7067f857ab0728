#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "framework/rewards/reward_entry.h"
#include "framework/rewards/reward_rarity.h"
#include "save/sections/air_ship_data.h"

namespace game {

struct RewardObject;

// Before the id of an islet's area, this makes the key of its name.
inline constexpr std::string_view kIsletText = "islet_";

using AirShipPtr = std::shared_ptr<ConcreteAirShipData>;

// One thing that an airship has brought.
struct AirShipReward {
    game::RewardEntry RewardEntry;
    RewardRarity Rarity = RewardRarity::Common;
};

struct AirShipRewardResult {
    bool IsSuccess = false;
    std::string Message;  // why there is none
    std::vector<AirShipReward> Rewards;
    std::shared_ptr<game::RewardObject> RewardObject;  // with the rewards that are items; null when there are none
};

}  // namespace game
