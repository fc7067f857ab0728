#pragma once

#include "engine/math/vector.h"
#include "engine/scene/component.h"

namespace game {

// Moves its object with the wind, and lets it sway a little.
class Drift : public engine::Component, public engine::IUpdated {
public:
    void OnUpdate() override;

private:
    void OnStarted() override;

    float _speed = 0;          // to the right, in units a second
    engine::Vector2 _between;  // the x where it appears again, and the x where it disappears
    engine::Vector2 _sway;
    float _swayTime = 6;

    engine::Vector3 _start;

    RECORD_FROM(engine::Component, Drift, _speed, _between, _sway, _swayTime)
};

}  // namespace game
