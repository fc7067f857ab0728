#include "liveops/framework/ui/windows/base_reward_window_view_model.h"

#include "engine/scene/define_component.h"
#include "framework/rewards/reward_entry.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::BaseRewardWindowViewModel)

namespace game {

void BaseRewardWindowViewModel::SetData(std::span<const RewardEntry> rewards,
                                        std::shared_ptr<RewardObject> rewardObject) {
    _rewardObjectUIController->TryCacheRewardObject(std::move(rewardObject));
    _rewards->Show(rewards);
}

void BaseRewardWindowViewModel::SetData(std::span<const std::string> rewardIds, std::span<const int> rewardCounts,
                                        std::shared_ptr<RewardObject> rewardObject) {
    SetData(CombineResources(rewardIds, rewardCounts), std::move(rewardObject));
}

void BaseRewardWindowViewModel::OnBeforeClose() { _rewardObjectUIController->TrySpawnReward(); }

}  // namespace game
