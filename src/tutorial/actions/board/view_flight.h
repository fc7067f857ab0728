#pragma once

#include "engine/scene/ref.h"

namespace engine {
class Container;
class Object;
}  // namespace engine

namespace game {

class CameraFocusController;
class IGameSequenceService;
class PlayerPace;

namespace tutorial {

// Moves the camera to something before a lesson speaks of it or points at it.
class ViewFlight {
public:
    // A zoom of 0 leaves the camera's zoom as it is.
    ViewFlight(engine::Container& services, engine::Object& target, float zoom = 0);

    // Starts as soon as the player doesn't touch the screen.
    void Fly();
    // Whether the player sees the target, and no window covers it. If something else has moved the view away, this
    // starts another flight. It also returns true when he hasn't stopped touching the screen for some seconds, because
    // other lessons and windows wait for this one.
    bool HasArrived();

private:
    void Start();

    CameraFocusController& _camera;
    const IGameSequenceService& _sequence;
    const PlayerPace& _player;
    engine::Ref<engine::Object> _target;
    float _zoom;
    int _flights = 0;
    bool _isDue = false;
    double _dueSince = 0;
};

}  // namespace tutorial
}  // namespace game
