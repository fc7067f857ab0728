#include "liveops/events/mini/ui/levels/mini_live_ops_levels_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/tasks/wait.h"
#include "liveops/events/mini/mini_live_ops_processor.h"
#include "liveops/events/mini/ui/levels/mini_live_ops_final_reward_view_model.h"
#include "liveops/events/mini/ui/levels/mini_live_ops_info_bubbles_view_model.h"
#include "liveops/events/mini/ui/levels/mini_live_ops_level_view_model.h"
#include "liveops/events/mini/ui/mini_live_ops_animators.h"
#include "offers/ui/rewards/rewards_popup_helper.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::MiniLiveOpsLevelsViewModel)

namespace game {

using namespace engine;

void MiniLiveOpsLevelsViewModel::Construct(Container& container, RewardAnimationHelper& flights,
                                           RewardsPopupHelper& rewardWindows) {
    _container = &container;
    _flights = &flights;
    _rewardWindows = &rewardWindows;
}

void MiniLiveOpsLevelsViewModel::Init(MiniLiveOpsProcessor& event) {
    _event = &event;
    finalRewardViewModel->Init(event);
    finalRewardViewModel->OnGetRewardClicked.Set([this] { TryGetFinalRewardClicked(); });
    if (std::exchange(_run, event.RuntimeData()) != event.RuntimeData()) return Rebuild();
    for (const auto& item : _items) item->UpdateInfo();
}

void MiniLiveOpsLevelsViewModel::Rebuild() {
    for (const auto& item : std::exchange(_items, {})) item->Owner().Destroy();
    for (const MiniLiveOpsLevel& level : _run->Levels) {
        auto& item =
            levelTemplate->CopyAs<MiniLiveOpsLevelViewModel>({.Parent = levelsContainer.Get(), .Injector = _container});
        item.Init(_run, *infoBubblesViewModel, *this, level.Level - 1);
        _items.emplace_back(&item);
    }
}

Task<> MiniLiveOpsLevelsViewModel::ShowLevels(float extraDelay) {
    Ref<MiniLiveOpsLevelsViewModel> self = this;
    int reveal = ++_reveal;
    for (const auto& item : _items) item->Animator->PlayFadeInAnimation();
    co_await Seconds(extraDelay + delayBeforeShowingRewards);
    for (size_t i = 0; self && reveal == _reveal && i < _items.size(); ++i) {
        _items[i]->Animator->PlayFadeOutAnimation();
        co_await Seconds(delayBetweenShowingRewards);
    }
}

void MiniLiveOpsLevelsViewModel::TryGetReward(MiniLiveOpsLevelViewModel& item) {
    MiniLiveOpsRewardsController& rewards = _event->RewardController;
    RewardReceivingResult paid = rewards.TryGetReward(item.Level);
    if (!paid) return;
    if (!rewardObjectUIController->CachedRewardObject)
        rewardObjectUIController->TryCacheRewardObject(rewards.RewardObject());
    _flights->PlayRewardClaimAnimation(item.Owner(), rewardObjectUIController.Get(), *paid);
}

void MiniLiveOpsLevelsViewModel::TryGetFinalRewardClicked() {
    MiniLiveOpsRewardsController& rewards = _event->RewardController;
    // The reward window clears its reward object, so it needs one of its own, not that of this window's gift.
    rewards.ResetRewardObject();
    RewardReceivingResult paid = rewards.TryGetFinalReward();
    if (!paid) return;
    if (paid->size() > 1) {
        _rewardWindows->ShowMainReward(std::move(*paid), rewards.RewardObject());
    } else {
        _rewardWindows->ShowRegularReward(std::move(*paid), rewards.RewardObject());
    }
}

void MiniLiveOpsLevelsViewModel::OnClose() {
    rewardObjectUIController->SpawnWorldRewardsAndDestroy();
    _event->RewardController.ResetRewardObject();
    ++_reveal;
}

}  // namespace game
