#include "liveops/framework/ui/last_chance/event_ended_states_popup_view_model.h"

#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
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
    OnUpdate();
}

void EventEndedStatesPopupViewModel::OnUpdate() {
    if (!IsTimer) return;
    *CurrentState == States::ParkHealingLastTimeState ? FollowParkHealing() : FollowMainLiveOp();
}

void EventEndedStatesPopupViewModel::FollowParkHealing() {
    if (!_parkHealing->IsActive()) Close();
    const BaseLiveOpsProcessor* liveOp = _liveOpses->GetActiveProcessor(LiveOpsType::ParkHealing);
    Timer = TimeInfo{.TimeLeft = liveOp ? liveOp->TimeLeft() : TimeSpan()};
}

void EventEndedStatesPopupViewModel::FollowMainLiveOp() {
    const IMainLiveOpsProcessor* main = _mainLiveOps->TryGetMainLiveOpsProcessor();
    if (!main) return;
    const BaseLiveOpsProcessor& liveOp = main->LiveOp();
    Timer = TimeInfo{.TimeLeft = liveOp.TimeLeft()};
    if (liveOp.GetRemainingTime() < 1 || !liveOp.IsRunning()) Close();
}

void EventEndedStatesPopupViewModel::OnButtonClick() {
    if (IsClosing) return;
    if (*CurrentState == States::ParkHealingLastTimeState) {
        _parkHealing->OpenWindow();
    } else if (IMainLiveOpsProcessor* main = _mainLiveOps->TryGetMainLiveOpsProcessor()) {
        main->OpenWindow();
    }
    Close();
}

}  // namespace game
