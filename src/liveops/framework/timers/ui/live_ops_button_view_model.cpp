/*
 * Shows on a button how long its timer event still runs, and opens the event's help window. OnInit
 * looks up the processor by the button's id, using the service from Construct. If there is none,
 * it logs an error, and updates and taps then do nothing.
 */
#include "liveops/framework/timers/ui/live_ops_button_view_model.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/timers/timer_live_ops_processors.h"
#include "liveops/framework/timers/ui/tutorial_live_ops_help_view_model.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::LiveOpsButtonViewModel)

namespace game {

using namespace engine;

void LiveOpsButtonViewModel::Construct(ILiveOpsesService& liveOpses, UIService& ui) {
    _liveOpses = &liveOpses;
    _ui = &ui;
}

void LiveOpsButtonViewModel::OnInit() {
    _processor = _liveOpses->TryGetProcessor(Id());
    if (!_processor) LogError("Button can't be created");
    OnUpdate();
}

void LiveOpsButtonViewModel::OnUpdate() {
    if (!_processor) return;
    Timer = LiveOpsTimer = _processor->TimeLeft();
    ShowNotification = AlternativeView = _processor->Data().FinishReminderShowed;
}

void LiveOpsButtonViewModel::ShowTutorial() {
    if (!_processor) return;
    // The lookup by id accepts any kind of event, so a wrongly assigned button is stopped here
    // with an exception.
    if (!dynamic_cast<const TimerLiveOpsProcessor*>(_processor))
        throw std::out_of_range(_processor->ToText() + " is no timer event");
    _ui->ShowWindow<TutorialLiveOpsHelpViewModel>(
        [liveOp = _processor, isNearEnd = *AlternativeView](TutorialLiveOpsHelpViewModel& window) {
            // The text of the event type is the key of the page to show, so the window needs a
            // panel under exactly that key.
            window.SetData(ToText(liveOp->Config().Type), *liveOp, isNearEnd);
        });
}

}  // namespace game
