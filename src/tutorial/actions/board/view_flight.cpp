#include "tutorial/actions/board/view_flight.h"

#include "engine/container/container.h"
#include "engine/scene/object.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "ui/sequence/i_game_sequence_service.h"

namespace game::tutorial {

using namespace engine;

ViewFlight::ViewFlight(Container& services, Object& target, float zoom)
    : _camera(*services.Resolve<CameraRoot>().FocusController),
      _player(services.Resolve<IGameSequenceService>()),
      _target(target),
      _zoom(zoom) {}

void ViewFlight::Fly() {
    ++_flights;
    _camera.Focus(_target.Get(),
                  {.TargetZoom = _zoom > 0 ? std::optional(_zoom) : std::nullopt, .IgnoreActiveState = true});
}

bool ViewFlight::HasArrived() {
    constexpr int kMostFlights = 3;  // what stands at the map's border may stay at that of the screen
    if (!_camera.ReachedFocusTarget() || _player.IsPlayerBusy()) return false;
    if (!_target || _camera.IsInSight(*_target) || _flights >= kMostFlights) return true;
    Fly();
    return false;
}

}  // namespace game::tutorial
