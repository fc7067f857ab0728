/*
 * Holds what one tray shows: its goods, its visibility and its animations. Init and SetState both
 * write CanvasAlpha, so their order matters to a caller.
 */
#include "features/manufacturing/ui/line/queue_item_view_model.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "save/config/entities/item_configs.h"

DEFINE_COMPONENT(game::QueueItemViewModel)

namespace game {

void QueueItemViewModel::Init(const GoodsConfig& goods) {
    // Only the address is kept, so the config must outlive its use here.
    Config = &goods;
    Icon = goods.IconPath;
    CanvasAlpha = 1;
}

void QueueItemViewModel::SetState(ItemState state) {
    // _state starts as Missing, so a first call with Hidden still gets through and sets the alpha.
    // A repeated state leaves the alpha alone.
    if (state == _state) return;
    _state = state;
    CanvasAlpha = state == ItemState::Hidden ? 0 : 1;
}

void QueueItemViewModel::SetIsActive(bool isActive) {
    IsActive = isActive;
    _animator->SetBool("IsActive", isActive);
}

void QueueItemViewModel::ForceSetIsActive(bool isActive) {
    IsActive = isActive;
    // Fires a trigger where SetIsActive sets a flag, so the animator's own IsActive stays as it
    // was.
    _animator->SetTrigger(isActive ? "ForceSetFilled" : "ForceSetEmpty");
}

void QueueItemViewModel::PlayCreate() { _animator->SetTrigger("Create"); }

void QueueItemViewModel::PlayFill() { _animator->SetTrigger("Fill"); }

void QueueItemViewModel::ResetAnim() {
    _animator->Rebind();
    _animator->Update(0);
}

}  // namespace game
