#pragma once

#include <string>

#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "save/sections/ship_state.h"

namespace engine {
class Animator;
}

namespace game {

class HarborCargoViewModel;
struct HarborWindowServices;

// Compares a slot with what it saw last time, and plays the difference.
class CargoAnimatorController final : public engine::Component {
public:
    void Construct(HarborWindowServices& services) { _services = &services; }
    void Init(HarborCargoViewModel& view);
    void UpdateVisual();

    void PlayArrival();
    void PlaySend();
    // From the emptied crate to the next cargo.
    void PlaySwap();

    RECORD_FROM(engine::Component, CargoAnimatorController, _animator, openDuration, loadDuration, swapDuration)

private:
    void Remember();
    // Plays "leaving", and so many seconds later "coming".
    void ChangeFace(const char* leaving, float seconds, const char* coming);
    void PlayLoaded();
    void FlyCollectedReward();

    engine::Ref<engine::Animator> _animator;
    float openDuration = 0;
    float loadDuration = 0;
    float swapDuration = 0;

    HarborWindowServices* _services = nullptr;
    engine::Ref<HarborCargoViewModel> _view;
    ShipState _lastState = ShipState::Closed;
    int _lastCount = 0;
    bool _wasOpened = false;
    std::string _waitingRewardId;
    engine::Tween _change;
};

}  // namespace game
