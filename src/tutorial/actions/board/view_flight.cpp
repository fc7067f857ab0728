/*
 * Brings a target into view by polling. Fly only records that a flight is due and since when;
 * HasArrived, which must be called repeatedly, launches it through Start, waits for the camera and
 * asks for another flight if the target is still out of sight.
 */
#include "tutorial/actions/board/view_flight.h"

#include "engine/container/container.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/object.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/player_pace.h"

namespace game::tutorial {

using namespace engine;

ViewFlight::ViewFlight(Container& services, Object& target, float zoom)
    : _camera(*services.Resolve<CameraRoot>().FocusController),
      _sequence(services.Resolve<IGameSequenceService>()),
      _player(services.Resolve<PlayerPace>()),
      _target(target),
      _zoom(zoom) {}

void ViewFlight::Fly() {
    _isDue = true;
    _dueSince = FrameLoop::Current().Clock().Time;
}

void ViewFlight::Start() {
    _isDue = false;
    ++_flights;
    _camera.Focus(_target.Get(), {.TargetZoom = _zoom > 0 ? std::optional(_zoom) : std::nullopt,
                                  .IgnoreActiveState = true,
                                  .YieldsToTouch = _camera.IsActive});
}

bool ViewFlight::HasArrived() {
    constexpr double kPatience = 5;
    if (_isDue && FrameLoop::Current().Clock().Time > _dueSince + kPatience) return true;
    constexpr int kMostFlights = 3;  // a target at the map's border can't be brought to the middle of the screen
    if (_isDue && _player.LetsLessonGoOn()) Start();
    if (_isDue || !_camera.ReachedFocusTarget() || _sequence.IsPlayerBusy()) return false;
    // A target that no longer exists counts as reached. _flights is never set back, so when the
    // third flight has landed the answer is true even if the target is out of sight.
    if (!_target || _camera.IsInSight(*_target) || _flights >= kMostFlights) return true;
    Fly();
    return false;
}

}  // namespace game::tutorial
