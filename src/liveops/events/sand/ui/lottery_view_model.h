/*
 * Declares the window that shows a wheel of prizes: properties and click handlers for the view to
 * bind to, and private steps that play out a spin. What is needed from outside comes through
 * Construct and is kept in raw pointers, so the window owns none of it. The turning, the look of
 * the wheel and the row of dots are each left to a scene part held by Ref. The four steps from
 * AnimateSpin to ClaimReward take a SpinInfo, so the outcome is passed along from outside them.
 */
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/time/time_span.h"
#include "liveops/events/sand/lottery_processor.h"
#include "liveops/framework/ui/windows/base_main_live_ops_window.h"
#include "save/sections/live_ops_data.h"

namespace engine {
class Animator;
}

namespace game {

class AudioService;
class EnergyPanelViewModel;
class GameUIViewModel;
class IConfigManager;
class IEventProvider;
class IWallet;
class LotteryBubbleViewModel;
class LotteryElementViewModel;
class LotteryProgressPanelViewModel;
class LotteryService;
class LotteryViewModelAnimator;
class LotteryWheelViewModel;
class RewardAnimationHelper;
class RewardObjectUIController;
class UIService;

// The shell wheel. A spin is paid out and saved when the button is pressed; all that turns and flies only shows it.
class LotteryViewModel final : public BaseMainLiveOpsWindow, public engine::IUpdated {
public:
    engine::Property<int> CurrentEnergySpent{this};
    engine::Property<int> RequiredEnergySpent{this};
    engine::Property<float> ProgressFillAmount{this};
    engine::Property<int> TicketsValue{this};
    engine::Property<bool> HasTickets{this};
    engine::Property<engine::TimeSpan> TimeLeft{this};
    engine::Property<bool> InputBlockerActive{this};

    void Construct(LotteryService& lotteries, IWallet& wallet, UIService& ui, IConfigManager& configs,
                   IEventProvider& events, AudioService& audio, GameUIViewModel& hud, RewardAnimationHelper& claims);

    void OnUpdate() override;
    void SpinButtonClick();
    void InfoButtonClick();
    float GetAngleByRewardIndex(int index) const;

    BOUND(CurrentEnergySpent, RequiredEnergySpent, ProgressFillAmount, TicketsValue, HasTickets, TimeLeft,
          InputBlockerActive, SpinButtonClick, InfoButtonClick)
    RECORD_FROM(BaseMainLiveOpsWindow, LotteryViewModel, _wheel, _progressPanel, _spinner, _elements, _gift, _bubble,
                _stage)

private:
    using SpinInfo = LotteryProcessor::SpinInfo;

    void OnInit(const std::string& id) override;
    void OnBeforeClose() override;
    EnergyPanelViewModel& Energy() const;
    void ShowTickets();
    void UpdateProgress();
    void UpdateWheelLevelVisual(bool immediately);
    void UpdateSlots(const std::vector<int>& removed);

    void AnimateSpin(const SpinInfo& spin);
    void ShowRewards(const SpinInfo& spin);
    void ShowRareReward(const SpinInfo& spin);
    void ClaimReward(const SpinInfo& spin);

    // Its SetLevel ignores an index that has no look, and leaves the wheel as it was.
    engine::Ref<LotteryWheelViewModel> _wheel;
    // Counts wheels from 0, so the dot of the current wheel is lit as well as those before it.
    engine::Ref<LotteryProgressPanelViewModel> _progressPanel;
    // AnimateSpin on this part doesn't check CanSpin, so that has to be asked before a spin is
    // started.
    engine::Ref<LotteryViewModelAnimator> _spinner;
    std::vector<engine::Ref<LotteryElementViewModel>> _elements;  // round the wheel, with the clock
    engine::Ref<RewardObjectUIController> _gift;
    engine::Ref<LotteryBubbleViewModel> _bubble;
    engine::Ref<engine::Animator> _stage;

    // These pointers are null until they are set, so Construct has to come before anything that
    // reads them.
    const LotteryService* _lotteries = nullptr;
    const IWallet* _wallet = nullptr;
    UIService* _ui = nullptr;
    const IConfigManager* _configs = nullptr;
    IEventProvider* _events = nullptr;
    AudioService* _audio = nullptr;
    GameUIViewModel* _hud = nullptr;
    RewardAnimationHelper* _claims = nullptr;

    // Not owned, and null at first, unlike the service above it can be changed through this
    // pointer.
    LotteryProcessor* _lottery = nullptr;
    LiveOpsStatus _previousStatus{};
    // No index is below 0, so at the start no wheel counts as shown.
    int _shownWheel = -1;
};

}  // namespace game
