#pragma once

#include <functional>

#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "save/sections/ship_state.h"

namespace engine {
class Animator;
}

namespace game {

class CargoAnimatorController;
class HarborShipViewModel;

// Compares a ship with what it showed last time, even if the window was closed since, and plays the difference.
class ShipAnimatorController final : public engine::Component {
public:
    void Init(HarborShipViewModel& row);
    engine::Task<> UpdateVisual();
    // The next UpdateVisual waits for so many seconds.
    void SetDelay(float seconds) { _delay = seconds; }
    void PlayOpen();

    RECORD_FROM(engine::Component, ShipAnimatorController, _ship, _away, _new, arriveDelay, arriveDuration, sendDelay,
                upgradeDelay, upgradeDuration, swapDuration, openDuration)

private:
    void PlayArrive();
    void PlaySend();
    void PlayUpgrade();
    void PlaySwapState();

    // Calls "step" after "delay" seconds. The row belongs to the animation for "duration" more, then shows the ship as
    // it is.
    void Play(float delay, std::function<void()> step, float duration, bool locksWindow);
    void ShowArrival();
    void ForEachSlot(void (CargoAnimatorController::*play)());

    engine::Ref<engine::Animator> _ship;
    engine::Ref<engine::Animator> _away;  // the buoy and the countdown; they come up whenever they are shown
    engine::Ref<engine::Animator> _new;   // the ship on its slip
    float arriveDelay = 0, arriveDuration = 0, sendDelay = 0, upgradeDelay = 0, upgradeDuration = 0, swapDuration = 0,
          openDuration = 0;

    engine::Ref<HarborShipViewModel> _row;
    ShipState _lastState = ShipState::Closed;
    int _lastLevel = 0;
    float _delay = 0;
    engine::Tween _sequence;
    engine::Tween _sending;  // the sequence, while a ship leaves
};

}  // namespace game
