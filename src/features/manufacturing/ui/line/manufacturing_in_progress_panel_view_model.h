/*
 * Declares the panel that links a house's production line to the item shown in the machine.
 * Construct has to run before SetEntity, and Attach before the skip button can be used. The line
 * itself stays in the house's component and is read anew, so the panel keeps no copy that could go
 * stale.
 */
#pragma once

#include "engine/binding/property.h"
#include "engine/math/color.h"
#include "engine/motion/tween.h"
#include "engine/tasks/task.h"
#include "features/manufacturing/ui/window/manufacturing_panel.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Image;
}

namespace game {

class CurrentManufacturingItemViewModel;
class IToasts;
class ManufacturingHelperService;
class ManufacturingService;
struct ManufacturingComponent;

// Keeps the machine's item up with the house and the clock.
class ManufacturingInProgressPanelViewModel : public ViewModelBehaviour,
                                              public IManufacturingPanel,
                                              public IHasInitPanel,
                                              public engine::IUpdated {
public:
    engine::Property<bool> SkipAvailable{this};  // not while a goods is on its way in

    void Construct(IToasts& toasts, ManufacturingService& manufacturing, ManufacturingHelperService& catalogue) {
        _toasts = &toasts;
        _manufacturing = &manufacturing;
        _catalogue = &catalogue;
    }
    void Attach(ManufacturingPopupViewModel& window) override;
    void SetEntity(const EntityPtr& house) override;

    // To be called when the goods in progress have changed: OnUpdate refreshes the time and price
    // but not the icon or the total time.
    void UpdateCurrentItem();
    void DisableCurrentItem();
    // Expects goods in progress, as it looks up their config without checking for an empty id.
    void RecalculateProductionTime();
    // The goods fade in; their timer stands still meanwhile.
    engine::Tween AnimateStartProduction();
    engine::Task<> SkipProductionTimerButtonClick();

    BOUND(SkipAvailable, SkipProductionTimerButtonClick)
    RECORD_FROM(ViewModelBehaviour, ManufacturingInProgressPanelViewModel, currentItem, inProgressImage,
                startAnimationDuration)

private:
    void OnCreated() override;
    void OnUpdate() override;
    // Needs a house: _house is dereferenced without a check, which is why OnUpdate tests it first.
    const ManufacturingComponent& Line() const;
    // Pass false after the goods have changed, so that the animators get their state again, and
    // true for the refresh in each frame.
    void ShowTime(bool isFromUpdate);

    engine::Ref<CurrentManufacturingItemViewModel> currentItem;
    engine::Ref<engine::Image> inProgressImage;
    float startAnimationDuration = 0;

    IToasts* _toasts = nullptr;
    ManufacturingService* _manufacturing = nullptr;
    ManufacturingHelperService* _catalogue = nullptr;
    engine::Ref<ManufacturingPopupViewModel> _window;
    EntityPtr _house;
    engine::Color _normalColor;
    // Also the switch that pauses OnUpdate: killing it lets the timer move again.
    engine::Tween _fadeIn;
};

}  // namespace game
