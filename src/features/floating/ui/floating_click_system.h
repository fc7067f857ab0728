#pragma once

#include "simulation/systems/simulation_system.h"

namespace game {

class FloatingAdHandler;
class FloatingGiftHandler;
class FloatingViews;
class GameState;
class IEventHandler;
class IFloatingLimiter;
class UIService;

// A tap on a floating, which the board below doesn't get.
class FloatingClickSystem final : public FrameTimeSystem<ExecutionOrder::Click - 1> {
public:
    FloatingClickSystem(GameState& state, IEventHandler& input, IFloatingLimiter& limiter, FloatingViews& views,
                        FloatingGiftHandler& gifts, FloatingAdHandler& ads, UIService& ui)
        : _state(state), _input(input), _limiter(limiter), _views(views), _gifts(gifts), _ads(ads), _ui(ui) {}

    void DoUpdate(float deltaTime) override;

private:
    GameState& _state;
    const IEventHandler& _input;
    const IFloatingLimiter& _limiter;
    FloatingViews& _views;
    FloatingGiftHandler& _gifts;
    FloatingAdHandler& _ads;
    UIService& _ui;
};

}  // namespace game
