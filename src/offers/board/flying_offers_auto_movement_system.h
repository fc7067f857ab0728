#pragma once

#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;
struct OfferSystemSettings;

// Lets board offers drift away after a rest, unless their window is open.
class FlyingOffersAutoMovementSystem final : public FrameTimeSystem<ExecutionOrder::Merge + 1> {
public:
    FlyingOffersAutoMovementSystem(GameState& state, const OfferSystemSettings& settings)
        : _state(state), _settings(settings) {}

    void DoUpdate(float deltaTime) override;

private:
    const GameState& _state;
    const OfferSystemSettings& _settings;
};

}  // namespace game
