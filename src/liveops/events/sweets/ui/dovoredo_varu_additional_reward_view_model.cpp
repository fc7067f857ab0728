#include "liveops/events/sweets/ui/dovoredo_varu_additional_reward_view_model.h"

#include <algorithm>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "liveops/events/sweets/dovoredo_varu_processor.h"
#include "liveops/events/sweets/ui/dovoredo_varu_view_model.h"
#include "liveops/framework/records/ui/record_view_model.h"
#include "offers/ui/rewards/rewards_popup_helper.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "services/audio/audio_service.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/rewards/reward_preview_view_model.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::DovoredoVaruAdditionalRewardViewModel)

namespace game {

using namespace engine;

void DovoredoVaruAdditionalRewardViewModel::Construct(IConfigManager& configs, IWallet& wallet, AudioService& audio,
                                                      RewardsPopupHelper& rewardWindows, Container& container) {
    _configs = &configs;
    _wallet = &wallet;
    _audio = &audio;
    _rewardWindows = &rewardWindows;
    _container = &container;
}

void DovoredoVaruAdditionalRewardViewModel::SetTargetProgress(int value) {
    if (std::exchange(_targetProgress, value) != value) OnPropertyChanged("TargetProgress", "ProgressFillAmount");
}

void DovoredoVaruAdditionalRewardViewModel::SetCurrentProgress(int value) {
    if (std::exchange(_currentProgress, value) != value) OnPropertyChanged("CurrentProgress", "ProgressFillAmount");
}

float DovoredoVaruAdditionalRewardViewModel::ProgressFillAmount() const {
    if (!_luck || !_luck->IsPlayable()) return 0;
    const DovoredoVaruAdditionalRewardHandler& track = _luck->AdditionalRewards();
    const int start = track.GetTargetForLevel(track.GetLevelForTarget(_targetProgress - 1) - 1);
    if (_targetProgress <= start) return 0;
    return std::clamp(static_cast<float>(_currentProgress - start) / static_cast<float>(_targetProgress - start), 0.f,
                      1.f);
}

void DovoredoVaruAdditionalRewardViewModel::Init(DovoredoVaruProcessor& luck) {
    _luck = &luck;
    _record->TrackRecord(luck.Config().RecordID);
    _lastLogs = _wallet->GetCurrencyAmount(Constants::kDovoredoVaruLogs);
    _window->RewardPanelActive = false;
    UpdateReward(false);
    UpdateProgress(_lastLogs, false);
}

Object& DovoredoVaruAdditionalRewardViewModel::LogTransform() const { return _log->Owner(); }

void DovoredoVaruAdditionalRewardViewModel::Clear() {
    KillTweensOf(*_progressAnimator);
    _giftTween.Kill();
    _gift->Play("menu_gift_static");
    _isClaiming = false;
}

void DovoredoVaruAdditionalRewardViewModel::RewardClicked() {
    _window->RewardPanelActive = !*_window->RewardPanelActive;
}

// ---- what comes next

void DovoredoVaruAdditionalRewardViewModel::UpdateReward(bool isAnimated) {
    _previewsTween.Kill();
    Sequence steps;
    for (const auto& preview : _previews) steps.Insert(0, preview->Hide(isAnimated));
    _previewsTween = steps.Call([this] { FillPreviews(); }).BoundTo(*this);
}

void DovoredoVaruAdditionalRewardViewModel::FillPreviews() {
    for (const auto& preview : std::exchange(_previews, {})) preview->Owner().Destroy();
    if (!_luck->IsPlayable()) return;
    const auto* reward = _luck->AdditionalRewards().RewardOf(_luck->Data().ReceivedRewardLevel + 1);
    if (!reward) return;
    for (const RewardEntry& entry : CombineResources(reward->RewardIDs, reward->RewardCounts)) {
        auto& preview =
            _preview->CopyAs<RewardPreviewViewModel>({.Parent = _previewsParent.Get(), .Injector = _container});
        preview.Show(true, entry.ResourceID, IconPathOf(*_configs, entry.ResourceID), entry.Amount,
                     RewardRarity::Common);
        _previews.emplace_back(&preview);
    }
}

// ---- the bar

void DovoredoVaruAdditionalRewardViewModel::OnLogsLanded(int logs) {
    if (std::exchange(_lastLogs, logs) == logs || !_window->IsOpen()) return;
    _log->Play("Hop");
    _logEffect->Restart();
    if (_record->Record() < logs) _record->RecordAnimator->AnimateRecord(*_record, logs);
    if (!_isClaiming) UpdateProgress(logs, true);
}

void DovoredoVaruAdditionalRewardViewModel::UpdateProgress(int logs, bool isAnimated) {
    if (!_luck->IsPlayable()) return;
    const DovoredoVaruAdditionalRewardHandler& track = _luck->AdditionalRewards();
    // Not the number in the wallet: with auto spins, that includes what the turning reels haven't shown yet.
    const int next = _luck->Data().ReceivedRewardLevel + 1;
    _isClaiming = track.GetLevelForTarget(logs) > next;
    if (_isClaiming) _window->InputBlocked = true;
    const int level = _isClaiming ? next : track.GetLevelForTarget(logs);
    const int target = track.GetTargetForLevel(level);
    const int shown = _isClaiming ? target : logs;
    auto onShown = [this] {
        if (_isClaiming) TakeReward();
    };
    if (isAnimated)
        return _progressAnimator->AnimateProgress(*this, shown, target, target != _targetProgress, false, onShown);
    SetTargetProgress(target);
    SetCurrentProgress(shown);
    onShown();
}

// ---- its rewards

bool DovoredoVaruAdditionalRewardViewModel::HasRewardDue() const {
    return _isClaiming || _luck->AdditionalRewards().CouldTakeReward();
}

void DovoredoVaruAdditionalRewardViewModel::ClaimDueReward() {
    if (_isClaiming) return;
    _lastLogs = _wallet->GetCurrencyAmount(Constants::kDovoredoVaruLogs);
    UpdateProgress(_lastLogs, true);
}

// The reward is granted before the gift opens.
void DovoredoVaruAdditionalRewardViewModel::TakeReward() {
    // At its end the event itself pays what is left.
    if (!_luck->IsPlayable()) return;
    const AdditionalRewardResult reward = _luck->AdditionalRewards().TryTakeReward();
    if (!reward.IsSuccess) return;
    _audio->PlayDovoredoVaruRewardFilled();
    _giftEffect->Restart();
    _gift->Play("menu_gift_open");
    _giftTween = After(_giftOpening, [this, rewards = reward.Rewards] {
                     _gift->Play("menu_gift_static");
                     PlayReward(rewards);
                 }).BoundTo(*this);
}

void DovoredoVaruAdditionalRewardViewModel::PlayReward(const RewardEntries& rewards) {
    _isClaiming = false;
    _window->RewardPanelActive = false;
    _window->ReleaseInput();
    _window->HoldItems();
    // Claims the next reward, if that is due too.
    _rewardWindows->AddCloseCallback([self = Ref(this)](UiWindowBase&) {
        if (self && self->_window->IsOpen()) self->UpdateProgress(self->_lastLogs, true);
    });
    _rewardWindows->ShowRegularReward(rewards, Ref(&_window->Gift()));
    UpdateReward(true);
}

}  // namespace game
