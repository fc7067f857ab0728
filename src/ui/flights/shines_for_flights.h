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

// Beside a FlightTarget of the HUD: lifts it over the dimming of a window while something flies to it.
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
    engine::Ref<engine::CanvasGroup> _group;  // no finger reaches past the window meanwhile
    float _secondsAfterwards = 1;             // the counter still rolls

    UIBackgroundService* _dimming = nullptr;
    GameUIViewModel* _hud = nullptr;
    bool _isAwaiting = false;
    engine::Tween _end;
};

}  // namespace game
