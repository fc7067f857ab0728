/*
 * Steps through the panels of the derived class: ShowFirst hides them all and shows the first, and
 * ShowNext swaps the current one for its successor.
 */
#include "ui/help/base_help_step_controller.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/pointers.h"

DEFINE_RECORD(game::BaseHelpStepController)
DEFINE_COMPONENT(game::HelpStepController)

namespace game {

using namespace engine;

void BaseHelpStepController::ShowFirst() {
    if (Steps().empty()) {
        // At -1 no panel is current, so a later ShowNext has nothing to hide and starts at index
        // 0.
        CurrentPanelIndex = -1;
        return LogError("No steps to show");
    }
    HideAll();
    CurrentPanelIndex = 0;
    SetCurrentShown(true);
}

void BaseHelpStepController::ShowNext() {
    if (!HasNext())
        return LogError(Format("No step with index {0}. Total elements: {1}", CurrentPanelIndex + 1, StepCount()));
    if (CurrentPanelIndex >= 0) SetCurrentShown(false);
    ++CurrentPanelIndex;
    SetCurrentShown(true);
    Pointers::Current().Taps.TurnPage();
}

void HelpStepController::HideAll() {
    for (const Ref<Object>& step : steps) step->SetActive(false);
}

}  // namespace game
