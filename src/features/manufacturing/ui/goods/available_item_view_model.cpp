/*
 * Turns the pointer events on one goods into calls to the window, and keeps the flags that tell a
 * press, a drag and a click apart. A press on an active item sets _isPointerDown, the start of a
 * drag uses it up and turns IsActive off, and the release turns IsActive on again.
 */
#include "features/manufacturing/ui/goods/available_item_view_model.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "save/config/entities/item_configs.h"

DEFINE_COMPONENT(game::AvailableItemViewModel)

namespace game {

using namespace engine;

void AvailableItemViewModel::Init(ManufacturingPopupViewModel& window, const GoodsConfig& goods) {
    _window = window;
    ManufacturingProgress = goods.ManufacturingProgress;
    Config = &goods;
    Icon = goods.StickerIconPath;
    _isPointerDown = false;
    IsDragging.SetAndNotify(false);
}

void AvailableItemViewModel::SetIsActive(bool isActive) {
    IsActive = isActive;
    IsDragging.SetAndNotify(false);
    // IsLocked is written here and not by a drag, so an item being dragged is inactive without
    // looking locked.
    IsLocked = !isActive;
    _animator->SetEnabled(!isActive);
    _animator->SetBool("IsActive", isActive);
}

void AvailableItemViewModel::ShowActivate() { _animator->SetTrigger("Activate"); }

void AvailableItemViewModel::OnPointerDown(const PointerEvent& pointer) {
    if (!IsActive || !pointer.MayClick) return;
    _window->AvailableItemsPointerDownHandler(*this);
    _isPointerDown = true;
}

void AvailableItemViewModel::OnBeginDrag(const PointerEvent&) {
    if (!IsActive || !_isPointerDown) return;
    _isPointerDown = false;
    IsDragging.SetAndNotify(true);
    IsActive = false;
}

void AvailableItemViewModel::OnDrag(const PointerEvent& pointer) {
    // Passed on even when OnBeginDrag refused the drag; IsDragging tells the two cases apart.
    _window->AvailableItemDraggedHandler(*this, pointer);
}

void AvailableItemViewModel::OnPointerUp(const PointerEvent& pointer) {
    // The window is told first, while IsDragging still shows whether a drag is ending. The next
    // line needs the old value too: a locked item that is released must stay inactive.
    _window->AvailableItemPointerReleasedHandler(*this, pointer);
    if (IsDragging) IsActive = true;
    IsDragging.SetAndNotify(false);
}

void AvailableItemViewModel::OnPointerClick(const PointerEvent&) {
    if (IsActive) {
        _isPointerDown = false;
        _window->ShowRecipe(*this);
    } else {
        _window->ShowProgressBarTutorial().Forget();
    }
}

}  // namespace game
