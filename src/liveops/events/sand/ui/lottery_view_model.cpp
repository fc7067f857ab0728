/*
 * Runs the lottery window, from the spin button to the claimed prize. The processor grants
 * everything at once in TryUse, and the window then reveals it step by step: the wheel turns, the
 * won segment plays, the prize flies off, and a new wheel appears if the level has risen.
 * InputBlockerActive marks a spin in progress and holds back both further spins and automatic
 * closing. _shownWheel remembers the level on screen, which can lag behind the data. Closing hands
 * any items left to the gift and releases the lock.
 */
#include "liveops/events/sand/ui/lottery_view_model.h"

#include <algorithm>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/log/log.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/events/sand/lottery_service.h"
#include "liveops/events/sand/ui/lottery_bubble_view_model.h"
#include "liveops/events/sand/ui/lottery_free_tickets_popup_view_model.h"
#include "liveops/events/sand/ui/lottery_view_model_animator.h"
#include "liveops/events/sand/ui/lottery_wheel_parts.h"
#include "liveops/events/sand/ui/lottery_wheel_view_model.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "services/audio/audio_service.h"
#include "simulation/rewards/reward_object.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/energy/energy_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/sequence/ui_service.h"
#include "ui/switchers/state_switchers.h"
#include "ui/view_models/shown_time.h"

namespace game {
using LotteryRewardPanelStateSwitcher = BaseStateSwitcher<PopupState>;
}

DEFINE_COMPONENT(game::LotteryRewardPanelStateSwitcher)
DEFINE_COMPONENT(game::LotteryViewModel)
DEFINE_COMPONENT(game::LotteryFreeTicketsPopupViewModel)

namespace game {

using namespace engine;

namespace {
// In degrees: three whole turns, which do not change where the wheel stops.
constexpr float kFullTurns = 3 * 360;
constexpr float kMomentOfJoy = 0.5f;  // seconds for which the prize is shown before it flies
}  // namespace

void LotteryViewModel::Construct(LotteryService& lotteries, IWallet& wallet, UIService& ui, IConfigManager& configs,
                                 IEventProvider& events, AudioService& audio, GameUIViewModel& hud,
                                 RewardAnimationHelper& claims) {
    _lotteries = &lotteries;
    _wallet = &wallet;
    _ui = &ui;
    _configs = &configs;
    _events = &events;
    _audio = &audio;
    _hud = &hud;
    _claims = &claims;
    wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        if (id == Constants::kLotteryTickets) ShowTickets();
    });
    // The handler reports only later changes, so show the present amount now.
    ShowTickets();
}

EnergyPanelViewModel& LotteryViewModel::Energy() const {
    return *_hud->CurrenciesPanel().CurrentPanel().EnergyPanelViewModel();
}

void LotteryViewModel::ShowTickets() {
    TicketsValue = _wallet->GetCurrencyAmount(Constants::kLotteryTickets);
    HasTickets = *TicketsValue != 0;
}

void LotteryViewModel::OnInit(const std::string& id) {
    // Init may come again for a window used before, and a second subscription would update the
    // progress twice.
    if (_lottery) _lottery->ProgressUpdated.RemoveAllOf(*this);
    _lottery = _lotteries->TryGetProcessor(id);
    if (!_lottery) return LogError("Lottery service not found with id " + id);
    ID = id;
    _previousStatus = _lottery->Data().Status;
    UpdateProgress();
    _lottery->ProgressUpdated.Add(*this, [this](bool) { UpdateProgress(); });
    InputBlockerActive = false;
    const int segments = static_cast<int>(_lottery->GetCurrentLotteryRewards().size());
    _spinner->Init(GetAngleByRewardIndex(_lottery->Data().CurrentRewardIndex), segments);
    _bubble->SpinsLeft = _lottery->SpinsLeft();
    UpdateWheelLevelVisual(true);
}

// An energy of 30 out of 120 fills a quarter of the bar. A requirement of zero leaves it empty
// instead of dividing by it.
void LotteryViewModel::UpdateProgress() {
    CurrentEnergySpent = _lottery->Data().CurrentProgress;
    RequiredEnergySpent = _lottery->RequiredEnergy();
    ProgressFillAmount = *RequiredEnergySpent > 0
                             ? static_cast<float>(*CurrentEnergySpent) / static_cast<float>(*RequiredEnergySpent)
                             : 0;
}

void LotteryViewModel::OnUpdate() {
    if (!_lottery) return;
    const LiveOpsStatus status = _lottery->Data().Status;
    TimeLeft = _lottery->IsPlayable() ? TwoUnitsLeft(_lottery->TimeLeft()) : TimeSpan();
    // Leaving before _previousStatus is updated keeps a change of status during a spin from being
    // lost: hasRunOut finds it on the first update after the blocker is lifted.
    if (*InputBlockerActive) return;
    // Only the change itself closes the window. One opened during LastChance starts with that
    // status and stays open while the event is playable.
    const bool hasRunOut = _previousStatus == LiveOpsStatus::Active && status == LiveOpsStatus::LastChance;
    // The event waits until this window closes before it pays. On another map its items would be lost.
    if (!IsClosing && (hasRunOut || !_lottery->IsPlayable() || !_lottery->IsCurrentMapValid())) Close();
    _previousStatus = status;
}

// With 8 segments, index 3 lies at 360 / 8 * 3 = 135 degrees.
float LotteryViewModel::GetAngleByRewardIndex(int index) const {
    return 360.0f / static_cast<float>(_lottery->GetCurrentLotteryRewards().size()) * static_cast<float>(index);
}

// On opening, the wheel and its slots are set at once. After a rise the slots wait for the wheel's
// change, so the new prizes do not appear on the old wheel.
void LotteryViewModel::UpdateWheelLevelVisual(bool immediately) {
    const int look = _lottery->GetWheelVisualIndex();
    _shownWheel = _lottery->Data().WheelLevel;
    _wheel->SetLevel(look, immediately);
    _progressPanel->SetInfo(_shownWheel, _lottery->WheelsCount());
    if (immediately) return UpdateSlots(_lottery->Data().RemovedElementsIndices);
    _audio->PlayLotteryLevelUp(look);
    // Uses a copy of the list: the next spin may change it before the new wheel shows.
    After(_wheel->ChangeDelay(), [this, removed = _lottery->Data().RemovedElementsIndices] {
        UpdateSlots(removed);
    }).BoundTo(*this);
}

void LotteryViewModel::UpdateSlots(const std::vector<int>& removed) {
    const LotteryWheels::Segments& rewards = _lottery->GetCurrentLotteryRewards();
    bool isDark = false;
    // The shorter of the two lists sets the limit, as the window's elements and the configured
    // rewards may differ in number.
    for (int i = 0; i < std::min(std::ssize(_elements), std::ssize(rewards)); ++i) {
        LotteryElementViewModel& element = *_elements[i];
        element.Show(*rewards[i], *_configs, std::ranges::count(removed, i) > 0);
        // Shades alternate over the Default slots alone, starting with dark. If slot 1 of 4 is not
        // Default, slot 0 is dark, slot 2 light and slot 3 dark.
        if (*element.State == LotteryStateType::Default) element.IsDarkState = isDark = !isDark;
    }
}

void LotteryViewModel::SpinButtonClick() {
    if (!_lottery || IsClosing || *InputBlockerActive || !_spinner->CanSpin()) return;
    // The counters must not show the prize before the wheel does, so they wait for it to fly to them.
    auto& counters = _hud->CurrenciesPanel();
    counters.SetManualState(true);
    Energy().HoldEnergy();
    if (const auto spin = _lottery->TryUse()) {
        AnimateSpin(*spin);
    } else {
        // No animation follows a refused spin, so the energy is released here. After a successful
        // one, the callback in AnimateSpin does it.
        Energy().ReleaseEnergy();
    }
    counters.SetManualState(false);
}

void LotteryViewModel::AnimateSpin(const SpinInfo& spin) {
    // Held until the prize is shown. OnBeforeClose releases it too, in case the window closes
    // before that.
    _lottery->SetLockState(true);
    InputBlockerActive = true;
    // The processor has registered the spin already, so SpinsLeft gives the new count. A spin that
    // wins the main reward leaves the bubble for later.
    if (spin.MainRewardID.empty()) _bubble->Animate(_lottery->SpinsLeft());
    const float way = GetAngleByRewardIndex(spin.RewardIndex) - GetAngleByRewardIndex(spin.PrevRewardIndex);
    // Going from index 1 to index 3 of 8 is 90 degrees, so the wheel turns by 90 - 1080 = -990.
    // The difference is always less than a full turn, so the wheel turns the same way every time.
    _spinner->AnimateSpin(way - kFullTurns, [this, spin] {
        _elements.at(spin.RewardIndex)->PlayWon();
        After(kMomentOfJoy, [this, spin] {
            InputBlockerActive = false;
            Energy().ReleaseEnergy();
            ShowRewards(spin);
            // Only now: the main reward flies into the gift, which would show too early what the wheel has won.
            if (!spin.MainRewardID.empty())
                _bubble->AnimateUnlock(spin.MainRewardID, _lottery->RewardObject(), _lottery->SpinsLeft());
            _lottery->SetLockState(false);
        }).BoundTo(*this);
    });
    _stage->Play("LotteryPopup_Wheel_go");
}

// An ordinary prize is claimed at once, while a rare one waits until its own window closes.
void LotteryViewModel::ShowRewards(const SpinInfo& spin) {
    if (spin.RewardConfig->IsRewardRare) return ShowRareReward(spin);
    ClaimReward(spin);
    _events->Trigger<LotteryGetDefaultRewardEvent>();
}

void LotteryViewModel::ShowRareReward(const SpinInfo& spin) {
    _ui->ShowWindow<LotteryFreeTicketsPopupViewModel>([this, spin](LotteryFreeTicketsPopupViewModel& window) {
        window.TicketsCount = spin.RewardConfig->RewardAmount;
        window.Icon = _configs->Get<BaseGameConfig>(spin.RewardConfig->RewardItem)->IconPath;
        // Drop the handler of an earlier prize, or a window object shown again would claim that
        // one once more.
        window.OnClose.RemoveAllOf(*this);
        window.OnClose.Add(*this, [this, spin](UiWindowBase&) { ClaimReward(spin); });
    });
    _events->Trigger<LotteryGetRareRewardEvent>();
}

void LotteryViewModel::ClaimReward(const SpinInfo& spin) {
    // The event may have ended while the window of a rare reward was open.
    if (IsClosing || !Owner().IsActive()) return _hud->CurrenciesPanel().Release(spin.RewardConfig->RewardItem);
    LotteryElementViewModel& element = *_elements.at(spin.RewardIndex);
    if (auto items = _lottery->RewardObject()) _gift->CacheRewardObject(std::move(items));
    _claims->PlayRewardClaimAnimation(element.Prize(), _gift.Get(), spin.RewardConfig->RewardItem,
                                      spin.RewardConfig->RewardAmount);
    const LotteryData& data = _lottery->Data();
    const bool hasRisen = data.WheelLevel != _shownWheel;
    // After a rise the removed indices need not describe the wheel on screen, so a change of level
    // alone also counts as taking the segment.
    if (hasRisen || std::ranges::count(data.RemovedElementsIndices, spin.RewardIndex) > 0) {
        element.Claim();
        _audio->PlayLotterySegmentRemoved();
    }
    if (hasRisen) UpdateWheelLevelVisual(false);
}

void LotteryViewModel::InfoButtonClick() {
    if (IsClosing) return;
    _ui->ShowWindow<TutorialHelpViewModel>(
        [](TutorialHelpViewModel& help) { help.ShowClosable("Lottery", "Velmira"); });
}

void LotteryViewModel::OnBeforeClose() {
    BaseMainLiveOpsWindow::OnBeforeClose();
    if (!_lottery) return;
    // The gift must take the object before the processor resets its own, and has to hold it before
    // it tries to spawn the items.
    if (auto items = _lottery->RewardObject()) _gift->CacheRewardObject(std::move(items));
    _lottery->ResetRewardObject();
    _gift->TrySpawnReward();
    _lottery->SetLockState(false);
    _lottery->ProgressUpdated.RemoveAllOf(*this);
}

}  // namespace game
