#pragma once

#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class BaseHelpStepController;

// Leads through the steps of a help window with one button. It starts with the first step each time that it is shown.
// Its template is ui/pager.
class HelpPager : public ViewModelBehaviour {
public:
    engine::Property<bool> HasNextPage{this};
    // Raised when the button is pressed at the last step.
    engine::Event<> Finished;

    // Call this also after Setup of a DynamicHelpStepController.
    void Restart();
    void NextPage();

    BOUND(HasNextPage, Finished, NextPage)
    RECORD_FROM(ViewModelBehaviour, HelpPager, _steps, _dots, _dotTemplate)

private:
    void OnEnabled() override;
    void ShowPosition();

    engine::Ref<BaseHelpStepController> _steps;
    engine::Ref<engine::Object> _dots;  // may be absent
    engine::TemplateRef _dotTemplate;   // its first child marks the current step
};

}  // namespace game
