/*
 * Narrows the help panels down to the ids given to Setup, kept in _activeSteps in the order of
 * those ids. The base class then steps through that list, and SetCurrentShown switches the dots
 * along with the panels.
 */
#include "ui/help/dynamic_help_step_controller.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"

DEFINE_RECORD(game::DynamicHelpStepController::HelpStepData)
DEFINE_RECORD(game::DynamicHelpStepController::HelpStepDotData)
DEFINE_COMPONENT(game::DynamicHelpStepController)

namespace game {

using namespace engine;

void DynamicHelpStepController::Setup(std::span<const std::string> stepIds) {
    _activeSteps.clear();
    for (const std::string& id : stepIds) {
        auto step = std::ranges::find(_helpStepsData, id, &HelpStepData::ID);
        if (step == _helpStepsData.end()) {
            LogError("Help step with id " + id + " doesn't exist!");
        } else {
            _activeSteps.push_back(step->StepPanel);
        }
    }
    for (size_t i = 0; i < _dotsData.size(); ++i) {
        _dotsData[i].StepDotBackground->SetActive(_activeSteps.size() > 1 && i < stepIds.size());
        _dotsData[i].StepDot->SetActive(false);
    }
}

void DynamicHelpStepController::HideAll() {
    // Goes through all panels, not just the active ones, so that one left over from an earlier
    // Setup is hidden too.
    for (const HelpStepData& step : _helpStepsData) step.StepPanel->SetActive(false);
}

void DynamicHelpStepController::SetCurrentShown(bool isShown) {
    BaseHelpStepController::SetCurrentShown(isShown);
    if (CurrentPanelIndex < std::ssize(_dotsData)) {
        _dotsData[CurrentPanelIndex].StepDot->SetActive(isShown);
    } else if (isShown) {
        // Reported only on showing, so a step without a dot is not logged again when it is hidden.
        LogError(Format("{0} has no dot for step {1}", Owner().Path(), CurrentPanelIndex));
    }
}

}  // namespace game
