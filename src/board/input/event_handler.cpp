#include "board/input/event_handler.h"

#include <algorithm>

#include "board/clicks/merge_chain_settings.h"
#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "map/camera/camera_root.h"
#include "map/camera/camera_settings.h"

DEFINE_COMPONENT(game::EventHandler)

namespace game {

using namespace engine;

void EventHandler::OnPointerDown(const PointerEvent& event) {
    if (PositionWithinBorder(event.Position) && !FindPointer(event.PointerId)) {
        if (!_mainPointer.DragActive()) {
            _mainPointer.OnPress(event);
        } else if (!_secondaryPointer.DragActive()) {
            _secondaryPointer.OnPress(event);
        }
    }
    std::erase(_activePointers, event.PointerId);
    _activePointers.push_back(event.PointerId);
}

void EventHandler::OnPointerMove(const PointerEvent& event) {
    PointerHandler* pointer = FindPointer(event.PointerId);
    if (!pointer) return;
    const bool mayPinch = _mainPointer.DragActive() && _secondaryPointer.DragActive() && !_mainPointer.HasMoved();
    pointer->OnMove(event, TapReach(event));
    if (mayPinch && pointer->HasMoved()) _mainPointer.JoinPinch();
}

void EventHandler::OnPointerUp(const PointerEvent& event) {
    std::erase(_activePointers, event.PointerId);
    if (PointerHandler* pointer = FindPointer(event.PointerId)) pointer->OnRelease(event);
}

void EventHandler::OnLateUpdate() {
    _mainPointer.ResetState();
    _secondaryPointer.ResetState();
}

bool EventHandler::PositionWithinBorder(Vector2 position) const {
    const CameraSettings* settings = _cameraRoot->Settings;
    if (!settings) return false;  // no level has been loaded yet

    Vector2 screen(Input::Current().ScreenSize());
    Vector2 margin = screen * Vector2{settings->LockedZoneWidth, settings->LockedZoneHeight};
    return position.X >= margin.X && position.X <= screen.X - margin.X && position.Y >= margin.Y &&
           position.Y <= screen.Y - margin.Y;
}

PointerHandler* EventHandler::FindPointer(int pointerId) {
    if (_mainPointer.Tracks(pointerId)) return &_mainPointer;
    return _secondaryPointer.Tracks(pointerId) ? &_secondaryPointer : nullptr;
}

float EventHandler::TapReach(const PointerEvent& event) const {
    constexpr float kNextCell = 1.73f;  // its distance in the world
    const float screen = static_cast<float>(Input::Current().ScreenSize().Y);
    const float nextCell = kNextCell * screen / (2 * _cameraRoot->Camera->OrthographicSize);
    // With half the way from the start, taps that slip would move houses.
    const bool isQuick = FrameLoop::Current().Clock().UnscaledTime < event.PressedAt + _taps->maxTimeForClick;
    return std::min(Input::Current().TapReach(event.PointerId, _minMoveForDrag), nextCell * (isQuick ? 0.75f : 0.5f));
}

}  // namespace game
