#include "liveops/twisted_park/views/twisted_park_guide.h"

#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "liveops/twisted_park/i_twisted_park_presenter.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/sequence/ui_service.h"
#include "ui/widgets/window_close_button_disabler.h"

namespace game {

void TwistedParkGuide::ExplainEvent(const BaseLiveOpsProcessor& event, EntityPtr source,
                                    std::function<void()> onExplained, int priority) {
    UIService::SequenceBuilder sequence = _ui.CreateSequence(priority);
    if (priority == ITwistedParkPresenter::kInTurn) Announce(*sequence.Build(), event);
    if (source) sequence.MoveCameraTo(std::move(source));
    auto explain = [onExplained = std::move(onExplained)](TutorialHelpViewModel& help) {
        help.CloseButtonDisabler().SetInteractable(false);
        help.SetData("ParkHealing", 0, 0, "Pelko");
        onExplained();
    };
    sequence.ShowWindow<TutorialHelpViewModel>(std::move(explain)).BuildAndSchedule();
}

void TwistedParkGuide::PointToHealingItem(EntityPtr item) {
    constexpr engine::Vector2 kAbove{0, 0.5f};
    constexpr float kSeconds = 2.5f;
    _ui.CreateSequence(ITwistedParkPresenter::kInTurn)
        .MoveCameraTo(item)
        .ShowWorldMarker(item, kAbove, kSeconds, 0)
        .BuildAndSchedule();
}

}  // namespace game
