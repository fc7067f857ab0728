/*
 * Shows the goods in the machine by driving the slot, timer and skip button animators. The time
 * arrives again and again while goods are made, so SetCanSkip fires its triggers on a change
 * alone.
 */
#include "features/manufacturing/ui/line/current_manufacturing_item_view_model.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "features/manufacturing/ui/line/manufacturing_in_progress_panel_view_model.h"

DEFINE_COMPONENT(game::CurrentManufacturingItemViewModel)

namespace game {

void CurrentManufacturingItemViewModel::SetTimeLeft(TimeInfo time) {
    _timeLeft = time;
    OnPropertyChanged("TimeLeft", "TotalTime", "TimeProgress");
}

float CurrentManufacturingItemViewModel::TimeProgress() const {
    // With 30 of 120 seconds left this gives 0.25. A total of 0 gives 0 instead of a division by
    // zero.
    return *TotalTime > 0 ? static_cast<float>(_timeLeft.TimeLeft.TotalSeconds()) / *TotalTime : 0;
}

void CurrentManufacturingItemViewModel::SetIsActive(bool isActive) {
    // A start or finish still waiting from an earlier call must not play after the new one.
    _slotAnimator->ResetTriggers();
    if (isActive) {
        _slotAnimator->SetTrigger("StartManufacturing");
        InProgressPanelView->AnimateStartProduction();
    } else {
        _slotAnimator->SetTrigger("FinishManufacturing");
    }
    IsActive = isActive;
}

void CurrentManufacturingItemViewModel::SetCanSkip(bool canSkip, bool isFromUpdate) {
    const bool changes = canSkip != *CanSkip;
    // A call from outside the update sends the bools again even if nothing changed, which brings
    // the animators back in line with CanSkip.
    if (changes || !isFromUpdate) {
        _timerAnimator->SetBool("IsActive", canSkip);
        _skipButtonAnimator->SetBool("IsActive", canSkip);
    }
    if (!changes) return;
    _timerAnimator->SetTrigger(canSkip ? "Open" : "Close");
    _skipButtonAnimator->SetTrigger(canSkip ? "SetRefresh" : "SetEmpty");
    CanSkip = canSkip;
}

}  // namespace game
