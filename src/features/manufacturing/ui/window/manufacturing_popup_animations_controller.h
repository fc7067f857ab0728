/*
 * Declares the controller of the window's long movements, with the objects it moves, their timings
 * and the state of what is running. The conveyor and the slot opening have separate tweens, so
 * stopping one leaves the other alone. Objects and timings come from the record, services from
 * Construct, and both are needed before an animation starts.
 */
#pragma once

#include <functional>
#include <vector>

#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"

namespace engine {
class Animator;
class Frame;
class SimpleClip;
}  // namespace engine

namespace game {

class AudioService;
class AvailableItemViewModel;
class CurrentManufacturingItemViewModel;
class GameEntity;
class ManufacturingHelperService;
class ManufacturingPopupViewModel;
class NextManufacturingSlotViewModel;
class NextSlotProgressViewModel;
class QueueItemViewModel;
class UIAnimationsManager;
struct ManufacturingComponent;

// The long movements of the manufacturing window. They only show what has happened already, so each may be stopped.
class ManufacturingPopupAnimationsController : public engine::Component {
public:
    using QueueItems = std::vector<engine::Ref<QueueItemViewModel>>;
    using Callback = std::function<void()>;

    void Construct(ManufacturingHelperService& catalogue, UIAnimationsManager& flights, AudioService& audio) {
        _catalogue = &catalogue;
        _flights = &flights;
        _audio = &audio;
    }
    // Puts the conveyor's animator at rest before the first movement.
    void PopupInitializedHandler() { SetMoving(false); }

    // The first goods of the queue flies into the machine, and the conveyor moves on.
    void ShowManufacturingStartAnim(const QueueItems& items, const ManufacturingComponent& line,
                                    Callback setQueuedGoods, Callback updateCurrentItem);
    // Safe to call with nothing running: it then only sets the resting state again.
    void ClearQueueItemsMovingAnim(const QueueItems& items);
    // True until the last step has refilled the trays, or until ClearQueueItemsMovingAnim.
    bool StartAnimationActive() const { return _isStarting; }

    // The bounce follows when the flight calls back, not at once.
    void PlayProgressCollect(const GameEntity& house, int progress);
    void PlayProgressBounce();

    // The locked slot, which has been opened before this call, turns into a tray and slides to its place.
    void ShowNextSlotAnim(const QueueItems& items, const GameEntity& house, Callback onPlaced);
    // Stops that animation. False when none was running.
    bool ClearNextSlotAnim();

    // The item has to be the one shown in the window, since the steps change it directly.
    void ShowAvailableItemUnlockAnim(AvailableItemViewModel& item);

    // Holds only what is set up in advance; the services, the flag, the tweens and the travelling
    // tray belong to the running window and are left out.
    RECORD_FROM(engine::Component, ManufacturingPopupAnimationsController, _window, _currentItem, _queueItemsMovingRoot,
                _queueFillTime, _queuedGoodsItemHideDelay, _queuedGoodsMovingToCurrentSlotTime, _queueItemsMovingTime,
                _queueItemsMovingRootDefaultPos, _queueItemsMovingRootMovedPos, _transporterAnimator,
                _currencyFlightFrom, _currencyFlightTo, _progressBounce, _nextSlot, _nextSlotProgressView,
                _queueItemTemplate, _delayBeforeNextSlotAnim, _newQueueItemInitialTransform, _newQueueItemAppearTime,
                _newQueueItemMoveTime, _newQueueItemYOffset, _delayBeforeAvailableItemUnlock,
                _AvailableItemUnlockDuration)

private:
    void SetMoving(bool isMoving);
    void PlaceConveyor(float x);

    engine::Ref<ManufacturingPopupViewModel> _window;

    engine::Ref<CurrentManufacturingItemViewModel> _currentItem;
    engine::Ref<engine::Frame> _queueItemsMovingRoot;
    float _queueFillTime = 0;
    // Counted from the start of the flight; the travel time below is counted after it, so the
    // machine is updated after the sum of both. With 0.1 and 0.4 that is 0.5.
    float _queuedGoodsItemHideDelay = 0;
    float _queuedGoodsMovingToCurrentSlotTime = 0;
    float _queueItemsMovingTime = 0;
    // The resting x, to which the conveyor returns after each move and when one is stopped.
    float _queueItemsMovingRootDefaultPos = 0;
    float _queueItemsMovingRootMovedPos = 0;
    engine::Ref<engine::Animator> _transporterAnimator;

    engine::Ref<engine::Object> _currencyFlightFrom;
    engine::Ref<engine::Object> _currencyFlightTo;
    engine::Ref<engine::SimpleClip> _progressBounce;

    engine::Ref<NextManufacturingSlotViewModel> _nextSlot;
    engine::Ref<NextSlotProgressViewModel> _nextSlotProgressView;
    // Copied once for each opening; the copy is destroyed when it arrives or the opening is
    // stopped.
    engine::TemplateRef _queueItemTemplate;
    float _delayBeforeNextSlotAnim = 0;
    // Only its x is used; the height comes from _newQueueItemYOffset.
    engine::Ref<engine::Object> _newQueueItemInitialTransform;
    float _newQueueItemAppearTime = 0;
    float _newQueueItemMoveTime = 0;
    // In the local space of this component's owner, not of the conveyor.
    float _newQueueItemYOffset = -257.5f;

    float _delayBeforeAvailableItemUnlock = 0;
    float _AvailableItemUnlockDuration = 0;

    ManufacturingHelperService* _catalogue = nullptr;
    UIAnimationsManager* _flights = nullptr;
    AudioService* _audio = nullptr;
    // Kept apart from the tween because the window asks about the trays, not about the motion.
    bool _isStarting = false;
    engine::Tween _conveyorTween;
    engine::Tween _slotTween;
    // The travelling copy, never one of the window's own trays.
    engine::Ref<QueueItemViewModel> _arrivingItem;
};

}  // namespace game
