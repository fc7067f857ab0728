#pragma once

#include "engine/binding/property.h"
#include "engine/tasks/task.h"
#include "features/manufacturing/ui/window/manufacturing_panel.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

// The locked slot at the end of the conveyor.
class NextManufacturingSlotViewModel : public ViewModelBehaviour, public IManufacturingPanel {
public:
    float ShowTime = 0;  // the lengths of its two animations
    float HideTime = 0;
    engine::Property<bool> IsActive{this};
    engine::Property<bool> IsReady{this};  // earned, and about to open

    void Attach(ManufacturingPopupViewModel& window) override;
    void SetIsActive(bool isActive);
    void PlayReady();
    void PlayShow();
    void PlayHide();
    engine::Task<> Click();

    BOUND(IsActive, IsReady, Click)
    RECORD_FROM(ViewModelBehaviour, NextManufacturingSlotViewModel, ShowTime, HideTime, _animator)

private:
    engine::Ref<engine::Animator> _animator;
    engine::Ref<ManufacturingPopupViewModel> _window;
};

// The rating that the house has gathered towards it.
class NextSlotProgressViewModel : public ViewModelBehaviour, public IManufacturingPanel {
public:
    float HideTime = 0;
    engine::Property<bool> IsActive{this};
    engine::Property<int> CurrentRating{this};
    engine::Property<int> RequiredRating{this};
    engine::Property<float> RatingPercents{this};

    void SetRating(int current, int required);
    void PlayHide();

    BOUND(IsActive, CurrentRating, RequiredRating, RatingPercents)
    RECORD_FROM(ViewModelBehaviour, NextSlotProgressViewModel, HideTime, _animator)

private:
    engine::Ref<engine::Animator> _animator;
};

}  // namespace game
