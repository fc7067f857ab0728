#include "liveops/framework/ui/last_chance/last_chance_windows.h"

#include "liveops/framework/ui/last_chance/event_ended_states_popup_view_model.h"
#include "liveops/framework/ui/windows/base_live_ops_window.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "ui/sequence/ui_service.h"

namespace game {

void LastChanceWindows::ShowLiveOpsLastChancePopup(const BaseLiveOpsProcessor& event) {
    Announce(*_ui.ShowWindow<EventEndedStatesPopupViewModel>(
                 &EventEndedStatesPopupViewModel::InitWithLiveOpsLastChanceTimer, kLiveOpsWindowPriority),
             event);
}

void LastChanceWindows::ShowParkHealingLastChancePopup(const BaseLiveOpsProcessor& event) {
    Announce(*_ui.ShowWindow<EventEndedStatesPopupViewModel>(&EventEndedStatesPopupViewModel::InitWithParkHealingTimer,
                                                             kLiveOpsWindowPriority),
             event);
}

}  // namespace game
