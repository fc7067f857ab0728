/*
 * Keeps the index of the current panel, while the derived classes supply the list through Steps
 * and decide in HideAll which panels to hide.
 */
#pragma once

#include <vector>

#include "engine/scene/object.h"

namespace game {

// Shows the panels of a help window, one at a time.
class BaseHelpStepController : public engine::Component {
public:
    int CurrentPanelIndex = 0;

    int StepCount() const { return static_cast<int>(Steps().size()); }
    // Also holds before the first panel: at -1 with one step it is true, as 0 is below 1, and at 0
    // it is false.
    bool HasNext() const { return CurrentPanelIndex + 1 < StepCount(); }
    void ShowFirst();
    void ShowNext();

    RECORD_FROM(engine::Component, BaseHelpStepController)

protected:
    using Panels = std::vector<engine::Ref<engine::Object>>;

    virtual const Panels& Steps() const = 0;
    virtual void HideAll() = 0;
    virtual void SetCurrentShown(bool isShown) { Steps().at(CurrentPanelIndex)->SetActive(isShown); }
};

// Always shows the same panels.
class HelpStepController : public BaseHelpStepController {
    RECORD_FROM(BaseHelpStepController, HelpStepController, steps)

private:
    const Panels& Steps() const override { return steps; }
    void HideAll() override;

    Panels steps;
};

}  // namespace game
