/*
 * Moves the camera rig over the board in two ways: a scroll while something is carried near an
 * edge of the screen, and a glide that brings a tapped entity inwards. An update scrolls first,
 * then turns a tap into a glide target, then takes one step towards that target. The target
 * outlives the frame, so one tap can drive many steps, until the rig arrives or the player starts
 * a drag. Both ways move the rig through the same helper, which applies the soft border check
 * after the step.
 */
#include "board/camera/camera_movement_system.h"

#include <algorithm>
#include <cmath>

#include "board/camera/camera_movements_system_settings.h"
#include "board/input/i_event_handler.h"
#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/math/interpolate.h"
#include "engine/scene/object.h"
#include "map/camera/camera_border_processor.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_root.h"
#include "map/i_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

namespace {

constexpr float kMaxBorderDistance = 0.45f;  // as a share of the screen
constexpr float kArrivalDistance = 0.1f;

// For one axis: 0 at the inner edge of the nearer band, 1 at the edge of the screen, and below 0 between the bands.
float DepthInBand(float position, float band, float screen) {
    // With a band of 100 on a screen of 1000, position 50 gives max(50, -850) / 100 = 0.5, and so
    // does 950 on the other side. A band of 0 gives 0, which avoids a division by zero and means
    // no scrolling.
    return band > 0 ? std::max(band - position, position - (screen - band)) / band : 0;
}

}  // namespace

void CameraMovementSystem::DoUpdate(float deltaTime) {
    if (_isBlocked) return;
    if (_state.MovingEntity || _state.MovingFloating || _state.MovingReward || _state.MovingOffer)
        ScrollAtEdge(deltaTime);
    if (_state.EntityClicked) {
        GameEntityView* tapped = FindTappedView();
        // Skips this frame's glide step too, but an earlier target stays and is taken up again in
        // the next frame.
        if (!tapped) return;
        AimAt(*tapped);
    }
    if (_glideTarget) Glide(deltaTime);
}

void CameraMovementSystem::ScrollAtEdge(float deltaTime) {
    const IPointerHandler& pointer = _input.MainPointer();
    Vector2 screen = Vector2(Input::Current().ScreenSize()), at = pointer.RawPosition();
    Vector2 band = screen * _settings.borderProximity;
    // The deeper axis alone sets the speed, so a corner scrolls no faster than an edge.
    float depth = std::max(DepthInBand(at.X, band.X, screen.X), DepthInBand(at.Y, band.Y, screen.Y));
    if (depth <= 0) return;
    float speed = _settings.maxMovementSpeed * _settings.movementSpeedCurve.At(depth);
    MoveRig(GroundUnder(pointer.Position()), speed * deltaTime);
}

GameEntityView* CameraMovementSystem::FindTappedView() const {
    std::optional<Vector2Int> cell = _map.GetCellIndexByScreenPosition(_input.MainPointer().Position(), false);
    EntityPtr entity = cell ? _map.GetEntityOnCell(*cell) : nullptr;
    return entity ? entity->View.Get() : nullptr;
}

void CameraMovementSystem::AimAt(const GameEntityView& view) {
    Vector2 screen = Vector2(Input::Current().ScreenSize());
    // Grows as the camera gets closer: a MaxZoom of 10 and an orthographic size of 5 give 2, so a
    // share of 0.1 becomes 0.2. The cap of 0.45 keeps two opposite bands from meeting in the
    // middle.
    float closeness = _camera.MovementProcessor->MaxZoom / _camera.Camera->OrthographicSize;
    Vector2 band = screen * Vector2{std::min(closeness * _settings.clickWidthProximity, kMaxBorderDistance),
                                    std::min(closeness * _settings.clickHeightProximity, kMaxBorderDistance)};
    Vector3 position = view.Owner().Position();
    Vector2 at = _camera.Camera->WorldToScreen(position);

    // Bubbles are shown above their entity, so no band is needed at the bottom.
    bool isInBand = at.X < band.X || at.X > screen.X - band.X || at.Y < 0 || at.Y > screen.Y - band.Y;
    if (!isInBand) {
        // An entity between the bands starts no glide, but it redirects one that is already under
        // way.
        if (_glideTarget) _glideTarget = position;
        return;
    }
    Vector2 middle{std::floor(screen.X / 2), std::floor(screen.Y / 2)};
    // The offset is how far the entity lies inside its band. With a width of 1000 and a band of
    // 200, an entity at 50 gives 50 - 200 = -150, so the target is the ground under 500 - 150 =
    // 350.
    Vector2 reach{at.X < middle.X ? std::clamp(at.X - band.X, -band.X, 0.0f)
                                  : std::clamp(at.X - (screen.X - band.X), 0.0f, band.X),
                  std::clamp(at.Y - (screen.Y - band.Y), 0.0f, band.Y)};
    _glideTarget = GroundUnder(middle + reach).XY();
}

void CameraMovementSystem::Glide(float deltaTime) {
    // A drag by the player ends the glide, or the two would pull the camera in different
    // directions.
    if (_input.MainPointer().DragInProcess()) return _glideTarget.reset();
    MoveRig(*_glideTarget, _settings.maxMovementSpeed * deltaTime);
    _camera.MovementProcessor->ResetInertiaTarget();
    if (Vector3::Distance(_camera.Owner().Position(), *_glideTarget) < kArrivalDistance) _glideTarget.reset();
}

void CameraMovementSystem::MoveRig(Vector3 target, float step) {
    Object& rig = _camera.Owner();
    rig.SetPosition(MoveTowards(rig.Position(), target, step));
    _camera.BorderProcessor->CheckBorders(BorderCheckType::Soft);
}

Vector3 CameraMovementSystem::GroundUnder(Vector2 point) const {
    return CastOntoPlane(*_camera.Camera, kBoardPlane, point);
}

}  // namespace game
