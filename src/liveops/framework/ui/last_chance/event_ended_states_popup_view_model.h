/*
 * Declares a window with one layout state per kind of last chance; one of the two InitWith methods
 * has to be called to pick the state and start the countdown.
 */
#pragma once

#include "framework/utils/time_info.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class BaseLiveOpsProcessor;
class ILiveOpsesService;
class IMainLiveOpsService;
class IParkHealingLiveOpsService;

// Chooses both the look of the window and the event behind it: the active park healing processor
// for the first value, the main event's processor for the second.
enum class EventEndedState { ParkHealingLastTimeState, LiveOpsLastChanceState };
ENUM_NAMES(EventEndedState, ParkHealingLastTimeState, LiveOpsLastChanceState)

// Counts a last chance down, and leads into the event's own window.
class EventEndedStatesPopupViewModel final : public AnimatedWindowBase, public engine::IUpdated {
public:
    using States = EventEndedState;

    // OnUpdate does nothing until Start sets this.
    engine::Property<bool> IsTimer{this};
    engine::Property<TimeInfo> Timer{this};
    engine::Property<States> CurrentState{this};

    void Construct(IParkHealingLiveOpsService& parkHealing, IMainLiveOpsService& mainLiveOps,
                   ILiveOpsesService& liveOpses);

    void InitWithParkHealingTimer() { Start(States::ParkHealingLastTimeState); }
    void InitWithLiveOpsLastChanceTimer() { Start(States::LiveOpsLastChanceState); }
    void OnButtonClick();
    void OnUpdate() override;

    BOUND(IsTimer, Timer, CurrentState, OnButtonClick)
    RECORD_FROM(AnimatedWindowBase, EventEndedStatesPopupViewModel)

private:
    void Start(States state);
    // The event that is in its last chance; null when there is none.
    const BaseLiveOpsProcessor* LiveOp() const;

    IParkHealingLiveOpsService* _parkHealing = nullptr;
    IMainLiveOpsService* _mainLiveOps = nullptr;
    const ILiveOpsesService* _liveOpses = nullptr;
};

}  // namespace game
