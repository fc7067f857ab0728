/*
 * Opens an earned production slot, after a delay or at a click, and shows the progress towards the
 * next one. UpdateNextSlot starts the timer; when it fires, TryOpenManufacturingSlot asks the
 * service for the slot and starts the animation. The end of that animation leads through
 * AnimNextSlotReady back to UpdateNextSlot, unless another slot is already earned.
 * InputBlockerActive and _slotAttempt carry the state between these steps.
 */
#include "engine/motion/sequence.h"
#include "features/buildings/houses/house_rank.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/line/manufacturing_queue_panel_view_model.h"
#include "features/manufacturing/ui/line/next_slot_view_models.h"
#include "features/manufacturing/ui/window/manufacturing_popup_animations_controller.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/building_configs.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

bool ManufacturingPopupViewModel::CanOpenManufacturingSlot() const {
    // With rank 2, a line of 2 slots may grow, and a line of 3 may not.
    return Line().ProductionSlotCount <= _house->Get<HouseComponent>().Rank;
}

void ManufacturingPopupViewModel::UpdateNextSlot() {
    const auto& house = _house->Get<HouseComponent>();
    const bool hasAllSlots = Line().ProductionSlotCount == house.MaxRank;
    nextSlot->SetIsActive(!hasAllSlots);
    nextSlot->IsReady = CanOpenManufacturingSlot();
    InputBlockerActive = CanOpenManufacturingSlot();
    // The earlier attempt must go first, or two timers could try to open slots.
    _slotAttempt.Kill();
    if (CanOpenManufacturingSlot())
        _slotAttempt = After(nextSlot->ShowTime, [this] { HandleSlotOpeningFinished(); }).OnRealTime().BoundTo(*this);

    NextSlotProgressViewModel& progress = *nextSlotProgressViewModel;
    progress.IsActive = !(IsAtTopRank(house) && hasAllSlots);
    if (!IsAtTopRank(house)) {
        progress.SetRating(house.RankProgress, RequiredRatingOf(*_house));
    } else if (!hasAllSlots) {
        // The top rank has no next step, so its own one is shown as a full bar: rank 5 reads index
        // 4.
        const int lastStep = _house->ConfigAs<HouseConfig>().RanksRatingAmount.at(house.Rank - 1);
        progress.SetRating(lastStep, lastStep);
    }
}

void ManufacturingPopupViewModel::AnimNextSlotReady() {
    if (CanOpenManufacturingSlot()) {
        nextSlot->PlayReady();
    } else {
        UpdateNextSlot();
    }
}

bool ManufacturingPopupViewModel::TryOpenManufacturingSlot() {
    if (!CanOpenManufacturingSlot()) return false;
    // A click can come before the timer, which would otherwise try again during the animation.
    _slotAttempt.Kill();
    _manufacturing->OpenManufacturingSlot(_house).Forget();
    AnimNextSlotOpen();
    return true;
}

void ManufacturingPopupViewModel::AnimNextSlotOpen() {
    if (_animations->ClearNextSlotAnim()) queueViewModel->SetQueuedGoods();
    queueViewModel->CreateMissingItems();  // the rank may have risen since the window opened
    _animations->ShowNextSlotAnim(QueueItems(), *_house, [this] { AnimNextSlotReady(); });
    _events->Trigger<ManufacturingNewSlotEvent>(_house);
}

void ManufacturingPopupViewModel::HandleSlotOpeningFinished() {
    if (!TryOpenManufacturingSlot()) InputBlockerActive = false;
}

void ManufacturingPopupViewModel::StopSlotOpening() {
    // The slot is open, though its tray hasn't arrived yet. If a start animation runs, it ends with the same call.
    if (_animations->ClearNextSlotAnim() && !_animations->StartAnimationActive()) queueViewModel->SetQueuedGoods();
    UpdateNextSlot();
}

Task<> ManufacturingPopupViewModel::NextSlotClickedHandler() {
    // While the window closes, the || stops before the attempt, so a late click opens nothing. If
    // no slot is earned, the click shows the house help instead.
    return IsClosing || TryOpenManufacturingSlot() ? DoneTask() : HouseHelpButtonClick();
}

}  // namespace game
