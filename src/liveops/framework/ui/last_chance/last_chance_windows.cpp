/*
 * Shows the same window class for both kinds of last chance, with the initialiser passed to
 * ShowWindow making the difference. The event itself goes only to Announce, together with the
 * window; the window looks up its own event through the services it holds.
 */
#include "liveops/framework/ui/last_chance/last_chance_windows.h"

#include "liveops/framework/ui/last_chance/event_ended_states_popup_view_model.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "save/constants.h"
#include "ui/sequence/ui_service.h"

namespace game {

void LastChanceWindows::ShowLiveOpsLastChancePopup(const BaseLiveOpsProcessor& event) {
    Announce(*_ui.ShowWindow<EventEndedStatesPopupViewModel>(
                 &EventEndedStatesPopupViewModel::InitWithLiveOpsLastChanceTimer, Constants::UI::kSpecial),
             event);
}

void LastChanceWindows::ShowParkHealingLastChancePopup(const BaseLiveOpsProcessor& event) {
    Announce(*_ui.ShowWindow<EventEndedStatesPopupViewModel>(&EventEndedStatesPopupViewModel::InitWithParkHealingTimer,
                                                             Constants::UI::kSpecial),
             event);
}

}  // namespace game
