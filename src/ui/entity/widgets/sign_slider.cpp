/*
 * Keeps a sign that marks a place in the world readable: each late update works out where its body
 * would lie without any shift, asks BestWay for the shift in pixels, and then sets the body's
 * offset or fades the group. BestWay first brings the rectangle onto the screen with WayInto, then
 * pushes it off the HUD panels it overlaps with WayOut. The offset is computed anew from _place,
 * so shifts don't add up from frame to frame.
 */
#include "ui/entity/widgets/sign_slider.h"

#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/layout/frame.h"

DEFINE_COMPONENT(game::SignSlider)

using namespace engine;

namespace game {

namespace {

constexpr float kFadeSpeed = 5;  // per second
// While the camera rests, it checks only every so many frames whether the HUD or the sign has changed.
constexpr int kFramesAtRest = 10;

// How the sign leaves the panel: the shorter of the two ways that lead towards the middle of the screen.
Vector2 WayOut(const Rect& sign, const Rect& panel, Vector2 middle) {
    // Take a panel below and left of the middle, with its right edge at 200 and its top at 100. A
    // sign with its left edge at 150 and its bottom at 40 gets x = 50 and y = 60, so it moves 50
    // to the right.
    float x = panel.Center().X < middle.X ? panel.Right() - sign.Left() : panel.Left() - sign.Right();
    float y = panel.Center().Y < middle.Y ? panel.Top() - sign.Bottom() : panel.Bottom() - sign.Top();
    return std::abs(x) < std::abs(y) ? Vector2{x, 0} : Vector2{0, y};
}

// For a sign that fits, at most one term per axis differs from zero. One that sticks out equally
// on both sides stays, as the terms cancel.
Vector2 WayInto(const Rect& sign, const Rect& screen) {
    return {std::max(0.f, screen.Left() - sign.Left()) + std::min(0.f, screen.Right() - sign.Right()),
            std::max(0.f, screen.Bottom() - sign.Bottom()) + std::min(0.f, screen.Top() - sign.Top())};
}

}  // namespace

void SignSlider::OnEnabled() { _place = Frame::Of(*_body).Offset; }

void SignSlider::OnLateUpdate() {
    const Camera* camera = Camera::Of(Owner().DrawLayer);
    const float scale = Owner().Scale().X;
    if (!camera || scale == 0) return;
    const FrameClock& clock = FrameLoop::Current().Clock();
    const Vector3 view = camera->Owner().Position();
    // The alpha test keeps a fade running on every frame, even under a still camera.
    bool isResting = view == _seenFrom && camera->OrthographicSize == _seenSize && _group->Alpha == _alpha;
    if (isResting && clock.Frame % kFramesAtRest != 0) return;
    _seenFrom = view;
    _seenSize = camera->OrthographicSize;

    Frame& body = Frame::Of(*_body);
    const float unit = camera->WorldToScreen().XAxis.X;
    Rect sign = body.ScreenRect();
    Vector2 slid = (body.Offset - _place) * scale * unit;
    sign.X -= slid.X;
    sign.Y -= slid.Y;

    // At 100 pixels to a world unit and a scale of 0.5, a way of 50 pixels is 0.5 world units,
    // which is compared with _reach, and 1 unit of the body's offset.
    Vector2 way = BestWay(sign) / unit;
    bool isReachable = way.Length() <= _reach;
    if (isReachable) body.Offset = _place + way / scale;
    _alpha = isReachable ? 1 : 0;
    _group->Alpha = MoveTowards(_group->Alpha, _alpha, kFadeSpeed * clock.UnscaledDelta);
}

Vector2 SignSlider::BestWay(Rect sign) const {
    const Vector2 start = sign.Position();
    const Rect screen = Rect::FromCorners({}, Vector2(Input::Current().ScreenSize()));
    // A sign wholly off the screen isn't pulled in: a zero way puts it back at _place.
    if (!sign.Overlaps(screen)) return {};
    auto move = [&sign](Vector2 way) {
        sign.X += way.X;
        sign.Y += way.Y;
    };
    move(WayInto(sign, screen));
    // Each panel is tested against the sign as the earlier moves have left it, so the order of the
    // panels can change the result.
    _hud.ForEach([&](const Rect& panel) {
        if (sign.Overlaps(panel)) move(WayOut(sign, panel, screen.Center()));
    });
    return sign.Position() - start;
}

}  // namespace game
