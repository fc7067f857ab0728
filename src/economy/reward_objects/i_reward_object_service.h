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

// Makes the containers in which board items wait beside the grid, and their views.
class IRewardObjectService {
public:
    virtual ~IRewardObjectService() = default;

    // The caller adds it to the game state and asks for its view.
    virtual std::shared_ptr<RewardObject> Create(RewardEntries rewards, std::string_view analyticsActionName,
                                                 RewardViewType viewType) = 0;
    // Stored at once; it appears when that level is loaded next.
    virtual std::shared_ptr<ExtendedRewardObject> CreateCrossMap(std::string_view levelID, RewardEntries rewards,
                                                                 std::string_view analyticsActionName) = 0;
    // An empty id means the loaded level.
    virtual const RewardObjectSettings& GetSettings(std::string_view levelID, RewardViewType viewType) const = 0;

    virtual bool CanSpawnView(const RewardObjectSpawnRequest& request) const = 0;
    // The object has its view when the call returns; the task ends when that is ready, or gone.
    virtual engine::Task<engine::Ref<RewardObjectViewBase>> SpawnView(RewardObjectSpawnRequest request) = 0;
};

}  // namespace game
