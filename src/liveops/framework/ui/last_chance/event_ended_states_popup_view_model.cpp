/*
 * Runs the last chance countdown of either the park healing event or the main event. Start stores
 * which of them is meant, and LiveOp looks the processor up anew at each use, so an event that
 * goes away is noticed. OnUpdate copies its remaining time into the bound timer, and the button
 * opens the event's window.
 */
#include "liveops/framework/ui/last_chance/event_ended_states_popup_view_model.h"

#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "liveops/twisted_park/i_park_healing_live_ops_service.h"
#include "ui/switchers/state_switchers.h"

namespace game {
using EventEndedStatesPopupStateSwitcher = BaseStateSwitcher<EventEndedState>;
}

DEFINE_COMPONENT(game::EventEndedStatesPopupViewModel)
DEFINE_COMPONENT(game::EventEndedStatesPopupStateSwitcher)

namespace game {

using namespace engine;

void EventEndedStatesPopupViewModel::Construct(IParkHealingLiveOpsService& parkHealing,
                                               IMainLiveOpsService& mainLiveOps, ILiveOpsesService& liveOpses) {
    _parkHealing = &parkHealing;
    _mainLiveOps = &mainLiveOps;
    _liveOpses = &liveOpses;
}

void EventEndedStatesPopupViewModel::Start(States state) {
    IsTimer = true;
    CurrentState = state;
    // CurrentState must be set before this call, since LiveOp chooses the event by it.
    const BaseLiveOpsProcessor* liveOp = LiveOp();
    Subject = liveOp ? RunOf(*liveOp) : [] { return Presence::Gone; };
    OnUpdate();
}

void EventEndedStatesPopupViewModel::OnUpdate() {
    if (!IsTimer) return;
    // Without an event the timer keeps its last value.
    if (const BaseLiveOpsProcessor* liveOp = LiveOp()) Timer = TimeInfo{.TimeLeft = liveOp->TimeLeft()};
}

const BaseLiveOpsProcessor* EventEndedStatesPopupViewModel::LiveOp() const {
    if (*CurrentState == States::ParkHealingLastTimeState)
        return _liveOpses->GetActiveProcessor(LiveOpsType::ParkHealing);
    const IMainLiveOpsProcessor* main = _mainLiveOps->TryGetMainLiveOpsProcessor();
    return main ? &main->LiveOp() : nullptr;
}

void EventEndedStatesPopupViewModel::OnButtonClick() {
    // Once closing has begun, another tap must not open the event's window again.
    if (IsClosing) return;
    if (*CurrentState == States::ParkHealingLastTimeState) {
        _parkHealing->OpenWindow();
    } else if (IMainLiveOpsProcessor* main = _mainLiveOps->TryGetMainLiveOpsProcessor()) {
        main->OpenWindow();
    }
    Close();
}

}  // namespace game
