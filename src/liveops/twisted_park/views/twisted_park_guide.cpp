/*
 * Builds the camera moves, markers and windows that lead the player through a park event, and
 * hands them to the UI service. The steps are scheduled, not run on the spot, so what their
 * lambdas capture is read later.
 */
#include "liveops/twisted_park/views/twisted_park_guide.h"

#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_processor.h"
#include "liveops/twisted_park/i_twisted_park_presenter.h"
#include "liveops/twisted_park/ui/park_popups.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/sequence/ui_service.h"
#include "ui/widgets/window_close_button_disabler.h"

namespace game {

void TwistedParkGuide::ExplainEvent(ParkHealingLiveOpsProcessor& event, EntityPtr source, int priority) {
    // Checked when a step is due, so an explanation shown in the meantime drops the camera move
    // and the window. The event is captured by reference and must outlive the sequence.
    auto isNews = [&event] { return event.Data().InstructionShowed ? Presence::Gone : Presence::Here; };
    auto explain = [](TutorialHelpViewModel& help) {
        help.CloseButtonDisabler().SetInteractable(false);
        help.SetData("ParkHealing", 0, 0, "Pelko");
    };
    UIService::SequenceBuilder sequence = _ui.CreateSequence(priority);
    if (priority == ITwistedParkPresenter::kInTurn) Announce(*sequence.Build(), event);
    // Without a source the sequence starts with the window.
    if (source) sequence.MoveCameraTo(std::move(source)).About(isNews);
    sequence.ShowWindow<TutorialHelpViewModel>(explain)
        .About(isNews)
        .ExecuteActionWithDelay([&event] { event.MarkExplained(); }, 0)
        .BuildAndSchedule();
}

void TwistedParkGuide::SayThatItIsOver(const ParkHealingLiveOpsProcessor& event) {
    GameActionPtr farewell = _ui.ShowWindow<ParkHealingLiveOpsEndedPopup>({}, ITwistedParkPresenter::kInTurn);
    AnnounceEnd(*farewell, event);
    farewell->Haste = Haste::Urgent;  // the player has just seen the garden grow over
}

void TwistedParkGuide::PointToHealingItem(EntityPtr item) {
    constexpr engine::Vector2 kAbove{0, 0.5f};
    constexpr float kSeconds = 2.5f;
    // The item is copied into the camera step, not moved, because the marker step needs it too.
    _ui.CreateSequence(ITwistedParkPresenter::kInTurn)
        .MoveCameraTo(item)
        .ShowWorldMarker(item, kAbove, kSeconds, 0)
        .BuildAndSchedule();
}

}  // namespace game
