#pragma once

#include <memory>
#include <string_view>

#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/rewards/reward_view_type.h"

namespace game {

class RewardObjectViewBase;
struct ExtendedRewardObject;
struct RewardObject;
struct RewardObjectSettings;
struct RewardObjectSpawnRequest;

// Creates the reward objects in which board items wait beside the grid, and their views.
class IRewardObjectService {
public:
    virtual ~IRewardObjectService() = default;

    // The caller must add it to the game state, and request its view.
    virtual std::shared_ptr<RewardObject> Create(RewardEntries rewards, std::string_view analyticsActionName,
                                                 RewardViewType viewType) = 0;
    // It is stored at once, and appears when that map is loaded the next time.
    virtual std::shared_ptr<ExtendedRewardObject> CreateCrossMap(std::string_view levelID, RewardEntries rewards,
                                                                 std::string_view analyticsActionName) = 0;
    // An empty id stands for the loaded map.
    virtual const RewardObjectSettings& GetSettings(std::string_view levelID, RewardViewType viewType) const = 0;

    virtual bool CanSpawnView(const RewardObjectSpawnRequest& request) const = 0;
    // The view exists when the call returns. The task ends when the view is ready or destroyed.
    virtual engine::Task<engine::Ref<RewardObjectViewBase>> SpawnView(RewardObjectSpawnRequest request) = 0;
};

}  // namespace game
