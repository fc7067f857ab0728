#include "liveops/events/mini/ui/mini_live_ops_presenter.h"

#include "economy/reward_objects/active_reward_object.h"
#include "engine/tasks/wait.h"
#include "liveops/events/mini/mini_live_ops_processor.h"
#include "liveops/events/mini/mini_live_ops_settings.h"
#include "liveops/events/mini/ui/mini_live_ops_view_model.h"
#include "offers/ui/rewards/rewards_popup_helper.h"
#include "simulation/boosters/i_booster_service.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

void MiniLiveOpsPresenter::QueueWindow(const std::string& id) {
    _ui.ShowWindow<MiniLiveOpsViewModel>([id](MiniLiveOpsViewModel& window) { window.Init(id); },
                                         kLiveOpsWindowPriority);
}

void MiniLiveOpsPresenter::ShowPoints(const MiniLiveOpsProcessor& event, int points) {
    const SpriteRef& icon = event.Decor().CurrencyIcon;
    if (!event.Data().OfferIsBought) return _flights.SendMiniLiveOpsPointsToUI(event.Id(), icon, points).Forget();
    const MiniLiveOpsSettings& settings = event.Settings;
    _flights.SendMiniLiveOpsX2PointsToUI(event.Id(), icon, settings.X2Icon, points, settings.X2ParticleChance).Forget();
}

void MiniLiveOpsPresenter::ShowLevelRewards(MiniLiveOpsProcessor& event, RewardEntries rewards) {
    auto isFinalRewardWaiting = [&event] {
        return event.RuntimeData()->FinalRewardStatus() == MiniLiveOpsRewardStatusType::Reached;
    };
    if (isFinalRewardWaiting()) {
        _rewardWindows.AddCloseCallback([this, &event, isFinalRewardWaiting](UiWindowBase&) {
            if (isFinalRewardWaiting() && event.IsRunning()) QueueWindow(event.Id());
        });
    }

    // Each level-up keeps its own object: the next may come before these windows have opened.
    event.RewardController.PrepareRewardObject();
    std::shared_ptr<RewardObject> object = event.RewardController.RewardObject();
    event.RewardController.ResetRewardObject();
    auto open = [this, prize = _wallet.Withhold(std::move(rewards)), object]() mutable {
        OpenRewardWindows(std::exchange(prize, {}), object).Forget();
    };
    _ui.CreateSequence(kInputPriority)
        .ExecuteActionWithDelay(std::move(open), event.Settings.DelayBeforeShowingReward)
        .BuildAndSchedule();
}

Task<> MiniLiveOpsPresenter::OpenRewardWindows(ShownWallet::Withheld prize, std::shared_ptr<RewardObject> object) {
    Ref<MiniLiveOpsPresenter> self = this;
    while (self && _sequencer.IsPlayerBusy()) co_await NextFrame();
    if (!self) co_return;

    object = IfStillOnLevel(_state, object);
    RewardEntries others = prize->Rewards();
    prize.reset();  // its windows withhold their own shares
    std::erase_if(others, [&](const RewardEntry& reward) {
        if (!_boosters.IsBooster(reward.ResourceID)) return false;
        _rewardWindows.ShowBoosterReward(reward.ResourceID, reward.Amount, object);
        return true;
    });
    if (!others.empty()) _rewardWindows.ShowRegularReward(std::move(others), object);
}

}  // namespace game
