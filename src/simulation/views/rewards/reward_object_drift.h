#pragma once

#include <vector>

#include "engine/math/vector.h"
#include "engine/motion/sequence.h"
#include "engine/scene/component.h"

namespace game {

class CameraRoot;
class GameState;
class IMap;

// Stands beside a reward object's view. Lets a new gift float to the nearest visible place where it covers nothing.
class RewardObjectDrift final : public engine::Component {
public:
    void Construct(GameState& state, IMap& map, CameraRoot& camera);

    void Begin();
    // Stops it where it is.
    void Stop() { _flight.Kill(); }

private:
    struct Obstacle {
        engine::Vector2 Position;
        float Weight = 0;  // how much further it flies to get one unit away from this
    };

    std::vector<Obstacle> Obstacles() const;
    engine::Vector2 BestPlace() const;
    engine::Vector2 RestingPlace() const;

    float _clearance = 3;  // the distance to the middle of anything else
    float _duration = 1;
    engine::Vector2 _reach{0.3f, 0.2f};  // from the middle of the screen, as shares of its width and height

    GameState* _state = nullptr;
    IMap* _map = nullptr;
    CameraRoot* _camera = nullptr;
    engine::Tween _flight;
    engine::Vector2 _target;

    RECORD_FROM(engine::Component, RewardObjectDrift, _clearance, _duration, _reach)
};

}  // namespace game
