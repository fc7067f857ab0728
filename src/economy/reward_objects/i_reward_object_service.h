#pragma once

#include <memory>
#include <string_view>

#include "framework/rewards/reward_entry.h"
#include "simulation/rewards/reward_view_type.h"

namespace game {

struct RewardObject;

class IRewardObjectService {
public:
    virtual ~IRewardObjectService() = default;

    virtual std::shared_ptr<RewardObject> Create(RewardEntries rewards, std::string_view analyticsActionName,
                                                 RewardViewType viewType) = 0;
};

}  // namespace game
