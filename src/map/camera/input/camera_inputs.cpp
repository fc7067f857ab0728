#include "map/camera/input/camera_inputs.h"

#include <algorithm>

#include "engine/input/input.h"
#include "engine/input/pointer_event.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/pointers.h"
#include "engine/ui/ui.h"
#include "map/camera/input/camera_event_handler.h"

namespace game {

using namespace engine;

namespace {

bool CoversScreen(Object& object) {
    const Canvas* canvas = Canvas::RootOf(object);
    const Vector2 rest = Vector2(Input::Current().ScreenSize()) - Frame::Of(object).ScreenRect().Size();
    return canvas && canvas->CoversScreen() && std::max(rest.X, rest.Y) < 1;
}

// The wheel must not zoom the map while it scrolls a list, nor behind a window. But it does over buttons of the HUD,
// and over what hangs in the world.
bool IsOnBoard(Vector2 point) {
    std::vector<RaycastHit> hits;
    Ui::Current().Raycast(point, hits);
    for (const RaycastHit& hit : hits) {
        Object& object = *hit.Target;
        if (object.Get<CameraEventHandler>()) return true;
        if (Pointers::HandlerOf<IWheelHandler>(&object) || CoversScreen(object)) return false;
    }
    return true;
}

}  // namespace

void CameraInputs::Read(const Input& input, std::span<const int> validTouches, std::span<const int> clickPointerIds) {
    auto touch = [&](size_t rank) {
        return rank < validTouches.size() ? &input.Touches()[validTouches[rank]] : nullptr;
    };
    ReadTouch(FirstTouch, _firstFinger, touch(0), clickPointerIds);
    ReadTouch(SecondTouch, _secondFinger, touch(1), clickPointerIds);

    Vector2 position = input.MousePosition();
    bool isPressed = input.WentDown(MouseButton::Left);
    bool isHeld = input.IsHeld(MouseButton::Left);
    const bool isMouseNew = std::ranges::count(clickPointerIds, kMousePointerId) > 0;
    if (isPressed) _isMouseValid = isMouseNew;
    Mouse = {.Active = isHeld,
             .ActiveAndValid = isHeld && _isMouseValid,
             .Pressed = isPressed,
             .Holds = isHeld,
             .Released = input.WentUp(MouseButton::Left),
             .Position = position,
             .PreviousPosition = Mouse.Position,
             .DeltaPosition = position - Mouse.Position};
    _isMouseValid |= isMouseNew;

    bool turns = input.Wheel() != Vector2{};
    MouseScroll = {turns, turns && IsOnBoard(position), turns, turns, !turns, position, {}, input.Wheel()};
}

void CameraInputs::ReadTouch(ScreenInput& pointer, Finger& finger, const Touch* touch,
                             std::span<const int> clickPointerIds) {
    if (!touch) {
        pointer = {};
        finger.Id.reset();
        return;
    }
    bool hasBegun = touch->Phase == TouchPhase::Began;
    // If another finger gets this place in the list, that must not look like a jump.
    bool isSameFinger = finger.Id == touch->FingerId && !hasBegun;
    finger.Id = touch->FingerId;
    const bool isNew = std::ranges::count(clickPointerIds, touch->FingerId) > 0;
    if (hasBegun) finger.IsValid = isNew;
    pointer = {.Active = true,
               .ActiveAndValid = finger.IsValid,
               .Pressed = hasBegun,
               .Holds = touch->Phase == TouchPhase::Still,
               .Released = touch->Phase == TouchPhase::Ended,
               .Position = touch->Position,
               .PreviousPosition = isSameFinger ? pointer.Position : touch->Position,
               .DeltaPosition = touch->Delta};
    // A drag that begins on a bubble is passed to the board later. It moves the view only if the board drags nothing
    // with it.
    finger.IsValid |= isNew;
}

}  // namespace game
