/*
 * Opens the help window for the active event of a timer service and then announces it. Both
 * services share ShowTimerEvent, which dereferences the active processor, so each ShowPopup first
 * checks IsActive and only logs an error if it fails.
 */
#include "liveops/framework/timers/ui/timer_live_ops_services.h"

#include "engine/log/log.h"
#include "liveops/framework/timers/ui/tutorial_live_ops_help_view_model.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "save/constants.h"
#include "ui/sequence/ui_service.h"

namespace game {

namespace {

void ShowTimerEvent(UIService& ui, const auto& service) {
    auto fill = [&service, liveOp = service.GetActiveProcessor()](TutorialLiveOpsHelpViewModel& window) {
        // The service's name selects the page. Without a panel of that name, SetData logs an error
        // and leaves the pages as they were.
        window.SetData(service.GetName(), *liveOp, service.UseReminderWindow(*liveOp));
    };
    Announce(*ui.ShowWindow<TutorialLiveOpsHelpViewModel>(fill, Constants::UI::kSpecial),
             *service.GetActiveProcessor());
}

}  // namespace

void TimeReductionLiveOpsService::ShowPopup(const std::string&) {
    if (!IsActive()) return engine::LogError("time reduction liveOps is not active");
    ShowTimerEvent(_ui, *this);
}

void SkipTimerBySoftLiveOpsService::ShowPopup(const std::string&) {
    if (!IsActive()) return engine::LogError("skip timer liveOps is not active");
    ShowTimerEvent(_ui, *this);
}

}  // namespace game
