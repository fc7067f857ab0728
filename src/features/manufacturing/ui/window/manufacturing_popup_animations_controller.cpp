/*
 * Plays the window's timed movements: goods entering the machine, progress flying to its counter,
 * a new slot sliding into place and goods being unlocked. The conveyor and slot movements are
 * sequences kept in one tween each, so that either can be stopped and its views put back by hand.
 * Changes to the trays and the current item that belong to other view models come in as callbacks
 * and run at set moments of a sequence. The window reads StartAnimationActive to learn which tray
 * is free meanwhile.
 */
#include "features/manufacturing/ui/window/manufacturing_popup_animations_controller.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/goods/available_item_view_model.h"
#include "features/manufacturing/ui/line/current_manufacturing_item_view_model.h"
#include "features/manufacturing/ui/line/manufacturing_in_progress_panel_view_model.h"
#include "features/manufacturing/ui/line/next_slot_view_models.h"
#include "features/manufacturing/ui/line/queue_item_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "save/config/entities/building_configs.h"
#include "services/audio/audio_service.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/flights/ui_animations_manager.h"

DEFINE_COMPONENT(game::ManufacturingPopupAnimationsController)

namespace game {

using namespace engine;
using ItemState = QueueItemViewModel::ItemState;

// ---- a goods starts

void ManufacturingPopupAnimationsController::ShowManufacturingStartAnim(const QueueItems& items,
                                                                        const ManufacturingComponent& line,
                                                                        Callback setQueuedGoods,
                                                                        Callback updateCurrentItem) {
    // The remaining steps of an earlier start would move the conveyor and reset the flag in the
    // middle of this one, so they are stopped first.
    _conveyorTween.Kill();
    _isStarting = true;
    _currentItem->InProgressPanelView->SkipAvailable = false;
    const Ref<QueueItemViewModel> first = items.at(0);
    // A copy, because the steps run later, when the line may already hold other goods.
    const std::string goodsId = line.GoodsInProgress;

    Sequence steps;
    // Goods that start at once never lay in a tray, so the first tray is filled for show and the
    // sequence waits for that. Goods that were queued are in the tray already, and their flight
    // begins without this wait.
    if (first->State() != ItemState::Filled) {
        first->Init(_catalogue->GetGoodsConfig(goodsId));
        first->SetState(ItemState::Filled);
        first->PlayFill();
        steps.Wait(_queueFillTime);
    }
    const Tween move = Animate(_queueItemsMovingRootDefaultPos, _queueItemsMovingRootMovedPos, _queueItemsMovingTime,
                               [this](float x) { PlaceConveyor(x); });
    steps
        .Call([this, first, goodsId] {
            // The flight starts while the tray still shows the goods; the tray is hidden after a
            // short delay, and the machine is updated only when the travel time is over.
            _flights->SendManufacturingQueuedGoodsToCurrentSlot(first->Owner(), *_currentItem->ResourceFlyRoot,
                                                                goodsId);
        })
        .Wait(_queuedGoodsItemHideDelay)
        .Call([first] { first->SetState(ItemState::Hidden); })
        .Wait(_queuedGoodsMovingToCurrentSlotTime)
        .Call(std::move(updateCurrentItem))
        .Call([this] {
            SetMoving(true);
            _audio->PlayManufacturingTransporterMove();
        })
        .Append(move.Ease(Ease::InOutSine))
        .Call([this, setQueuedGoods = std::move(setQueuedGoods)] {
            // The jump back and the refilling of the trays share one step, so that no frame shows
            // one without the other. With A and B queued, A leaves, the conveyor carries B's tray
            // to the first place, then everything returns and B has to be in the first tray.
            PlaceConveyor(_queueItemsMovingRootDefaultPos);
            SetMoving(false);
            setQueuedGoods();
            // Cleared only after the callback: until the trays are refilled, the first one still
            // counts as taken.
            _isStarting = false;
            _currentItem->InProgressPanelView->SkipAvailable = true;
        });
    _conveyorTween = steps.BoundTo(*this);
}

void ManufacturingPopupAnimationsController::ClearQueueItemsMovingAnim(const QueueItems& items) {
    // The last step of the sequence will not run once it is killed, so its resets of the flag, the
    // position and the animator are repeated here. Refilling the trays is left to the caller.
    _isStarting = false;
    _conveyorTween.Kill();
    PlaceConveyor(_queueItemsMovingRootDefaultPos);
    // A tray that the sequence has hidden is skipped and stays hidden, because
    // CollectCompletedItem looks for it afterwards. The first visible tray gets the state that
    // fits its content: Filled with a config, Idle without.
    auto first = std::ranges::find_if(items, [](const auto& item) { return item->State() != ItemState::Hidden; });
    if (first != items.end()) (*first)->SetState((*first)->Config ? ItemState::Filled : ItemState::Idle);
    SetMoving(false);
}

void ManufacturingPopupAnimationsController::SetMoving(bool isMoving) {
    _transporterAnimator->SetBool("IsMoving", isMoving);
}

void ManufacturingPopupAnimationsController::PlaceConveyor(float x) {
    // Only x moves; the height set in the layout is kept.
    _queueItemsMovingRoot->SetAnchoredPosition({x, _queueItemsMovingRoot->AnchoredPosition().Y});
}

// ---- a goods is collected

void ManufacturingPopupAnimationsController::PlayProgressCollect(const GameEntity& house, int progress) {
    // The flight may land after the window has gone, so the callback holds a Ref and checks it
    // instead of using a bare pointer to this.
    _flights->SendManufacturingProgressFlight(house.ConfigAs<HouseConfig>().ProgressIconPath, progress,
                                              *_currencyFlightFrom, *_currencyFlightTo,
                                              [self = Ref<ManufacturingPopupAnimationsController>(this)] {
                                                  if (self) self->PlayProgressBounce();
                                              });
}

void ManufacturingPopupAnimationsController::PlayProgressBounce() { _progressBounce->Play(); }

// ---- a slot opens

void ManufacturingPopupAnimationsController::ShowNextSlotAnim(const QueueItems& items, const GameEntity& house,
                                                              Callback onPlaced) {
    // An earlier opening is ended first, together with its travelling tray, since both would share
    // the same fields.
    ClearNextSlotAnim();
    // The slot is already counted when this is called, so a total of 4 means that tray 3 is the
    // new one.
    const Ref<QueueItemViewModel> last = items.at(ManufacturingService::GetTotalQueueSlotsCount(house) - 1);
    // With a maximum rank of 5, the fifth production slot is the last. The progress view then
    // leaves as well, and the locked slot does not come back.
    const bool isLastSlot =
        house.Get<ManufacturingComponent>().ProductionSlotCount == house.Get<HouseComponent>().MaxRank;
    // The positions are read just below, so the layout has to be up to date by now.
    LayOutNow(Owner());
    auto placeOf = [this](const Object& object) {
        // Only x comes from the object; y is the same fixed offset for start and end, so the tray
        // slides level.
        return Vector3(Owner().FromWorld(object.Position().XY()).X, _newQueueItemYOffset, 0);
    };
    const Vector3 start = placeOf(*_newQueueItemInitialTransform), end = placeOf(last->Owner());
    // A copy travels in place of the real tray, which stays hidden at its final place. Its parent
    // is this owner, the same space in which the start and end are measured.
    _arrivingItem = _queueItemTemplate->CopyAs<QueueItemViewModel>({.Parent = &Owner()});
    last->SetState(ItemState::Hidden);
    _nextSlot->SetIsActive(true);

    Sequence steps;
    steps.Wait(_delayBeforeNextSlotAnim)
        .Call([this, isLastSlot] {
            _nextSlot->PlayHide();
            if (isLastSlot) _nextSlotProgressView->PlayHide();
        })
        .Wait(_nextSlot->HideTime)
        .Call([this, start] {
            _arrivingItem->SetState(ItemState::Idle);
            _arrivingItem->PlayCreate();
            _arrivingItem->Owner().SetLocalPosition(start);
        })
        .Wait(_newQueueItemAppearTime)
        .Append(Animate(start, end, _newQueueItemMoveTime,
                        [this](Vector3 place) { _arrivingItem->Owner().SetLocalPosition(place); }))
        .Call([this, last] {
            // The copy goes and the real tray appears in one step, so the change cannot be seen.
            _arrivingItem->Owner().Destroy();
            last->SetState(ItemState::Idle);
        })
        .Wait(isLastSlot ? _nextSlotProgressView->HideTime : 0)
        .Call([this, isLastSlot, onPlaced = std::move(onPlaced)] {
            onPlaced();
            if (!isLastSlot) _nextSlot->PlayShow();
        })
        .Wait(_nextSlot->ShowTime)
        .Call([this] {
            // Emptied before the window is told, so that a call to ClearNextSlotAnim from there
            // finds nothing running and returns false.
            _slotTween = {};
            _window->HandleSlotOpeningFinished();
        });
    _slotTween = steps.BoundTo(*this);
}

bool ManufacturingPopupAnimationsController::ClearNextSlotAnim() {
    // Done before the check of the tween, so that a leftover copy goes even when no sequence is
    // active.
    if (_arrivingItem) _arrivingItem->Owner().Destroy();
    if (!_slotTween.IsActive()) return false;
    _slotTween.Kill();
    _nextSlot->PlayShow();  // its leaving animation may have begun
    return true;
}

// ---- a goods is unlocked

void ManufacturingPopupAnimationsController::ShowAvailableItemUnlockAnim(AvailableItemViewModel& item) {
    // The steps hold the item by reference, which is why the sequence is bound to the item and not
    // to this controller. It is not stored, so the two clearing methods do not stop it.
    Sequence()
        .Wait(_delayBeforeAvailableItemUnlock)
        .Call([&item] { item.ShowActivate(); })
        .Wait(_AvailableItemUnlockDuration)
        .Call([&item] { item.SetIsActive(true); })
        .BoundTo(item);
}

}  // namespace game
