#pragma once

#include "engine/container/injected.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class Canvas;
class CanvasGroup;
}  // namespace engine

namespace game {

class GameUIViewModel;
class UIBackgroundService;

// Stands beside a FlightTarget of the HUD. While something flies there, it draws the target above the dimming of a
// window.
class ShinesForFlights final : public engine::Component {
public:
    void Construct(UIBackgroundService& dimming, GameUIViewModel& hud) {
        _dimming = &dimming;
        _hud = &hud;
    }

    RECORD_FROM(engine::Component, ShinesForFlights, _canvas, _group, _secondsAfterwards)

private:
    void OnStarted() override;
    void Lift();
    void PutBackIn(float seconds);

    engine::Ref<engine::Canvas> _canvas;
    engine::Ref<engine::CanvasGroup> _group;  // the counter takes no taps meanwhile, because they belong to the window
    float _secondsAfterwards = 1;             // how long it stays so after the arrival, while the counter still counts

    UIBackgroundService* _dimming = nullptr;
    GameUIViewModel* _hud = nullptr;
    bool _isAwaiting = false;
    engine::Tween _end;
};

}  // namespace game
