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

// Brings into view what a lesson is about to tell of or to point at.
class ViewFlight {
public:
    // Without a zoom it stays as it is.
    ViewFlight(engine::Container& services, engine::Object& target, float zoom = 0);

    // As soon as his finger rests.
    void Fly();
    // The player sees the target, and is free to look: not below a window that he has asked for meanwhile. Until then
    // it flies as often as something else has led the view away. Whoever never rests isn't waited for: all else waits.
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
