#pragma once

#include <span>
#include <string>

#include "ui/help/base_help_step_controller.h"

namespace game {

// Shows those of its panels that were chosen with Setup, and a dot for each.
class DynamicHelpStepController : public BaseHelpStepController {
public:
    struct HelpStepData {
        std::string ID;
        engine::Ref<engine::Object> StepPanel;
        RECORD(HelpStepData, ID, StepPanel)
    };
    struct HelpStepDotData {
        engine::Ref<engine::Object> StepDotBackground;
        engine::Ref<engine::Object> StepDot;
        RECORD(HelpStepDotData, StepDotBackground, StepDot)
    };

    // Call ShowFirst next.
    void Setup(std::span<const std::string> stepIds);

    RECORD_FROM(BaseHelpStepController, DynamicHelpStepController, _helpStepsData, _dotsData)

private:
    const Panels& Steps() const override { return _activeSteps; }
    void HideAll() override;
    void SetCurrentShown(bool isShown) override;

    std::vector<HelpStepData> _helpStepsData;
    std::vector<HelpStepDotData> _dotsData;
    Panels _activeSteps;
};

}  // namespace game
