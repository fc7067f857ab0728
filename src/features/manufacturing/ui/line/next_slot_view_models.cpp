/*
 * Drives the animators of the next slot and of its rating bar, and mirrors their state in bound
 * properties. Attach must come before a click, because Click hands the work to the attached window
 * and returns that window's task.
 */
#include "features/manufacturing/ui/line/next_slot_view_models.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"

DEFINE_COMPONENT(game::NextManufacturingSlotViewModel)
DEFINE_COMPONENT(game::NextSlotProgressViewModel)

namespace game {

void NextManufacturingSlotViewModel::Attach(ManufacturingPopupViewModel& window) { _window = window; }

void NextManufacturingSlotViewModel::SetIsActive(bool isActive) {
    IsActive = isActive;
    _animator->SetBool("IsActive", isActive);
}

void NextManufacturingSlotViewModel::PlayReady() { _animator->SetTrigger("Ready"); }

void NextManufacturingSlotViewModel::PlayShow() { _animator->SetTrigger("Show"); }

void NextManufacturingSlotViewModel::PlayHide() { _animator->SetTrigger("Hide"); }

engine::Task<> NextManufacturingSlotViewModel::Click() { return _window->NextSlotClickedHandler(); }

void NextSlotProgressViewModel::SetRating(int current, int required) {
    CurrentRating = current;
    RequiredRating = required;
    // 30 of 120 gives 0.25. The ratio isn't capped, so 150 of 120 gives 1.25. A requirement of 0
    // gives 0 instead of a division by zero.
    RatingPercents = required > 0 ? static_cast<float>(current) / static_cast<float>(required) : 0;
}

void NextSlotProgressViewModel::PlayHide() { _animator->SetTrigger("Hide"); }

}  // namespace game
