#include "features/progression/quests/ui/lists/weekly_quests_tab_view_model.h"

#include <algorithm>

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "engine/ui/layout/frame.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/ui/lists/quests_view_model.h"
#include "save/config/world/quest_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/sounds/play_ui_sound.h"
#include "ui/view_models/icon_path.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::WeeklyRewardViewModel)
DEFINE_COMPONENT(game::WeeklyHelpViewModel)
DEFINE_COMPONENT(game::WeeklyQuestsTabViewModel)

namespace game {

using namespace engine;

void WeeklyRewardViewModel::SetState(bool isRewardReady, bool isRewardTaken) {
    IsRewardAvailable = isRewardReady;
    IsRewardReceived = isRewardTaken;
    IsDefault = !isRewardReady && !isRewardTaken;
}

void WeeklyQuestsTabViewModel::Construct(IWallet& wallet, RewardAnimationHelper& rewardFlights) {
    _wallet = &wallet;
    _rewardFlights = &rewardFlights;
}

const QuestList& WeeklyQuestsTabViewModel::Quests() const { return Service->WeeklyQuests(); }

void WeeklyQuestsTabViewModel::OnSelection() {
    if (SpawnQuests()) SpawnRewards();
    SortQuests();
    ScrollToTop();
    UpdateProgress(true);
    UpdateQuestViews();
    OnUpdate();
    MarkViewed(Section->Data->WeeklyData.ViewedByPlayer);
}

void WeeklyQuestsTabViewModel::SpawnRewards() {
    _rewardsParent->DestroyChildren();
    _spawnedRewards.clear();
    const WeeklyQuestParametersConfig* week = Service->WeeklyParameters();
    Target = week && !week->TargetPoints.empty() ? week->TargetPoints.back() : 0;
    if (!week) return;
    for (size_t i = 0; i < week->ResourceIDs.size(); ++i) {
        auto& prize =
            _rewardTemplate->CopyAs<WeeklyRewardViewModel>({.Parent = _rewardsParent.Get(), .Injector = Services});
        prize.Owner().Name = week->ResourceIDs[i];  // for a hand to point at
        prize.ResourceId = week->ResourceIDs[i];
        prize.Icon = IconPathOf(*Configs, week->ResourceIDs[i]);
        prize.Count = week->ResourceCounts.at(i);
        prize.Points = week->TargetPoints.at(i);
        prize.Chosen.Add(*this, [this] { ClaimRewards(); });
        Frame::Of(prize.Owner()).SetAnchoredPosition({(2 * ProgressRatio(prize.Points, Target) - 1) * _panelSize, 0});
        _spawnedRewards.emplace_back(prize);
    }
}

void WeeklyQuestsTabViewModel::UpdateProgress(bool isForced) {
    int points = std::min(*Target, _wallet->GetCurrencyAmount(Constants::kWeeklyCurrencyId));
    _sliderTween.Kill();
    _sliderTween = Sequence()
                       .Append(Animate(*Progress, points, _sliderDuration, [this](int shown) { Progress = shown; }))
                       .Join(Animate(*RelativeProgress, ProgressRatio(points, Target), _sliderDuration,
                                     [this](float fill) { RelativeProgress = fill; }))
                       .Call([this] { UpdateQuestViews(); })
                       .BoundTo(*this);
    if (isForced) _sliderTween.Complete();
}

void WeeklyQuestsTabViewModel::UpdateQuestViews() {
    int index = 0;
    for (const auto& prize : _spawnedRewards) {
        bool isTaken = std::ranges::count(Section->Data->WeeklyData.ReceivedRewards, index++) > 0;
        prize->SetState(!isTaken && *Progress >= *prize->Points, isTaken);
    }
}

void WeeklyQuestsTabViewModel::ClaimRewards() {
    if (Window().IsClosing) return;
    // What is paid depends on the points in the wallet, so the bar must show all of them.
    _sliderTween.Complete();
    auto ready = _spawnedRewards;
    std::erase_if(ready, [](const auto& prize) { return !prize->IsRewardAvailable; });
    if (Service->AddWeeklyRewards().empty()) return;
    PlayUiSound("QuestClaim");
    _gift->CacheRewardObject(Service->RewardObject);
    for (const auto& prize : ready)
        _rewardFlights->PlayRewardClaimAnimation(*prize->ResourceFlyRoot, _gift.Get(), prize->ResourceId, prize->Count);
    UpdateQuestViews();
}

void WeeklyQuestsTabViewModel::WindowCloseHandler() {
    _gift->SpawnWorldRewardsAndDestroy();
    Service->RewardObject = nullptr;
}

void WeeklyQuestsTabViewModel::OnUpdate() {
    if (!Quests().empty()) Timer = TimeUntil(Service->WeeklyUpdateTime());
}

void WeeklyQuestsTabViewModel::OpenHelpWindow() { Windows->ShowInstanceAsync<WeeklyHelpViewModel>().Forget(); }

}  // namespace game
