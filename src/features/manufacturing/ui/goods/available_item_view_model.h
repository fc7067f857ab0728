/*
 * Holds the bound state of one goods in the list and receives the pointer events for it. Init ties
 * the item to a window and a config, and SetIsActive then locks or unlocks it. Init has to come
 * before any press, because the handlers use the window without a check.
 */
#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/input/pointer_event.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

class ManufacturingPopupViewModel;
struct GoodsConfig;

// One of a house's goods, to be picked up. It passes the finger on to the window.
class AvailableItemViewModel : public ViewModelBehaviour,
                               public engine::IPointerDownHandler,
                               public engine::IPointerUpHandler,
                               public engine::IPointerClickHandler,
                               public engine::IBeginDragHandler,
                               public engine::IDragHandler {
public:
    // Points at the config given to Init, which therefore has to outlive the item.
    const GoodsConfig* Config = nullptr;
    engine::Property<std::string> Icon{this};
    engine::Property<int> ManufacturingProgress{this};
    engine::Property<bool> IsActive{this};  // unlocked, and not being dragged
    // Follows SetIsActive alone, while IsActive also goes off during a drag.
    engine::Property<bool> IsLocked{this};
    engine::Property<bool> IsDragging{this};

    void Init(ManufacturingPopupViewModel& window, const GoodsConfig& goods);
    void SetIsActive(bool isActive);
    // Plays the lock springing open.
    void ShowActivate();

    void OnPointerDown(const engine::PointerEvent& pointer) override;
    void OnBeginDrag(const engine::PointerEvent& pointer) override;
    void OnDrag(const engine::PointerEvent& pointer) override;
    void OnPointerUp(const engine::PointerEvent& pointer) override;
    void OnPointerClick(const engine::PointerEvent& pointer) override;

    BOUND(Icon, ManufacturingProgress, IsActive, IsLocked, IsDragging)
    RECORD_FROM(ViewModelBehaviour, AvailableItemViewModel, _animator)

private:
    engine::Ref<engine::Animator> _animator;
    engine::Ref<ManufacturingPopupViewModel> _window;
    // Set by a press on an active item and used up by the drag or click that follows, so a drag
    // without such a press is refused.
    bool _isPointerDown = false;
};

}  // namespace game
