/*
 * Holds what the view of the machine's slot is bound to. The panel writes the icon, total time,
 * price and remaining time; TimeLeft and TimeProgress are computed from these, and SetTimeLeft
 * announces them.
 */
#pragma once

#include <string>

#include "engine/binding/property.h"
#include "framework/utils/time_info.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

class ManufacturingInProgressPanelViewModel;

// The goods in the machine, with its timer and the price of a skip.
class CurrentManufacturingItemViewModel : public ViewModelBehaviour {
public:
    // SetIsActive(true) calls back into this panel to start the fade, so it has to be set by then.
    engine::Ref<ManufacturingInProgressPanelViewModel> InProgressPanelView;
    engine::Ref<engine::Object> ResourceFlyRoot;

    engine::Property<bool> IsActive{this};
    engine::Property<std::string> Icon{this};
    // In seconds, the unit TimeProgress divides by.
    engine::Property<float> TotalTime{this};
    engine::Property<int> SkipPrice{this};
    // SetCanSkip compares against this to detect a change; a value written directly would suppress
    // the animation.
    engine::Property<bool> CanSkip{this};

    TimeInfo TimeLeft() const { return _timeLeft; }
    void SetTimeLeft(TimeInfo time);
    // The share that is left: from 1 down to 0.
    float TimeProgress() const;

    void SetIsActive(bool isActive);
    void SetCanSkip(bool canSkip, bool isFromUpdate);

    BOUND(IsActive, Icon, TotalTime, SkipPrice, CanSkip, TimeLeft, TimeProgress)
    RECORD_FROM(ViewModelBehaviour, CurrentManufacturingItemViewModel, InProgressPanelView, ResourceFlyRoot,
                _slotAnimator, _timerAnimator, _skipButtonAnimator)

private:
    engine::Ref<engine::Animator> _slotAnimator;
    engine::Ref<engine::Animator> _timerAnimator;
    engine::Ref<engine::Animator> _skipButtonAnimator;
    TimeInfo _timeLeft;
};

}  // namespace game
