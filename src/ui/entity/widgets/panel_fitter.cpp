#include "ui/entity/widgets/panel_fitter.h"

#include <algorithm>

#include "engine/device/device.h"
#include "engine/graphics/camera.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas_scaler.h"
#include "engine/ui/layout/frame.h"

DEFINE_COMPONENT(game::PanelFitter)

using namespace engine;

namespace game {

namespace {

constexpr float kTailLength = 20;      // the distance from the body's frame to the tail's tip
constexpr float kMostCovered = 0.35f;  // how much of the entity a panel above it may cover, as a share of its height
constexpr float kMostAside = 90;       // how far the tail may point beside the entity
constexpr float kCornerWidth = 88;     // the part of the body at each side where the tail can't start
constexpr float kHaste = 8;            // how much faster than its entity a panel leaves the screen

// If "high" is less than "low", it returns "low".
float Between(float value, float low, float high) { return std::max(low, std::min(value, high)); }

Rect Scaled(const Rect& rect, float factor) {
    return {rect.X * factor, rect.Y * factor, rect.Width * factor, rect.Height * factor};
}

}  // namespace

PanelPlace PlacePanel(Vector2 head, Vector2 foot, Vector2 size, const Rect& room) {
    Vector2 half = size / 2;
    PanelPlace place;
    float tooHigh = std::max(0.f, head.Y + kTailLength + size.Y - room.Top());
    // Below the entity the player's hand would hide the panel. So it rather covers a part of the entity's head.
    place.IsBelow = tooHigh > (head.Y - foot.Y) * kMostCovered;
    place.Tip = place.IsBelow ? foot : head - Vector2{0, tooHigh};
    float wantedY = place.Tip.Y + (place.IsBelow ? -1 : 1) * (kTailLength + half.Y);
    place.Middle = {Between(place.Tip.X, room.Left() + half.X, room.Right() - half.X),
                    Between(wantedY, room.Bottom() + half.Y, room.Top() - half.Y)};
    float reach = half.X - kCornerWidth;
    float tailX = Between(place.Tip.X, place.Middle.X - reach, place.Middle.X + reach);
    place.HasTail = std::abs(place.Middle.Y - wantedY) < 1 && std::abs(tailX - place.Tip.X) <= kMostAside;
    place.Tip.X = tailX;
    return place;
}

void PanelFitter::OnLateUpdate() {
    const Camera* camera = Camera::Of(Owner().DrawLayer);
    if (!camera || Owner().Scale().X == 0) return;
    Rect view = camera->View();
    // How many world units a reference pixel is. Like for the HUD, the whole reference screen fits.
    float unit = std::min(view.Width / CanvasScaler::kReference.X, view.Height / CanvasScaler::kReference.Y);
    Vector2 screen = view.Size() / unit;
    Vector2 head = (Owner().Position().XY() - view.Position()) / unit;
    float height = (Owner().LocalPosition().Y + _footDrop) / unit;

    // When the camera moves away from the entity, the panel leaves the screen with it.
    if (!_firstHead) _firstHead = head;
    const Vector2 trueHead = head;
    head = {Between(head.X, std::min(0.f, _firstHead->X), std::max(screen.X, _firstHead->X)),
            Between(head.Y, std::min(0.f, _firstHead->Y), std::max(screen.Y + height, _firstHead->Y))};

    const ScreenInsets& notch = Device::Current().UnsafeEdges;
    float perPixel = 1 / (camera->WorldToScreen().XAxis.X * unit);
    Insets unsafe{notch.Left * perPixel, notch.Bottom * perPixel, notch.Right * perPixel, notch.Top * perPixel};
    Rect room = _screenMargin.Inside(unsafe.Inside({0, 0, screen.X, screen.Y}));

    Frame& body = Frame::Of(*_body);
    const Vector2 size = body.ActualSize(), foot = head - Vector2{0, height};
    auto bodyAt = [&size](const PanelPlace& at) {
        return Rect::FromCorners(at.Middle - size / 2, at.Middle + size / 2);
    };
    PanelPlace place = PlacePanel(head, foot, size, room);
    place = PlacePanel(head, foot, size, BesideColumns(room, bodyAt(place), perPixel));
    if (!place.HasTail) {
        // The HUD has pushed the body away from its entity. If there is a free place below the entity, the panel goes
        // there.
        const Rect lower = Rect::FromCorners(room.Position(), {room.Right(), head.Y});
        const PanelPlace below = PlacePanel(head, foot, size, lower);
        if (below.HasTail && !IsUnderHud(bodyAt(below), perPixel)) place = below;
    }
    float scale = unit / Owner().Scale().X;
    _tip->SetLocalScale(kOne3 * scale);
    Frame::Of(*_tip).Offset = (place.Tip - head + (trueHead - head) * (kHaste - 1)) * scale;
    body.Offset = place.Middle - place.Tip;
    _tailDown->SetActive(place.HasTail && !place.IsBelow);
    _tailUp->SetActive(place.HasTail && place.IsBelow);
}

bool PanelFitter::IsUnderHud(const Rect& body, float perPixel) const {
    bool isUnder = false;
    _hud.ForEach([&](const Rect& pixels) { isUnder |= Scaled(pixels, perPixel).Overlaps(body); });
    return isUnder;
}

Rect PanelFitter::BesideColumns(Rect room, const Rect& body, float perPixel) const {
    float left = room.Left(), right = room.Right();
    _hud.ForEach([&](const Rect& pixels) {
        const Rect panel = Scaled(pixels, perPixel);
        if (panel.Height < panel.Width || !panel.Overlaps(body)) return;
        if (panel.Center().X < room.Center().X) {
            left = std::max(left, panel.Right());
        } else {
            right = std::min(right, panel.Left());
        }
    });
    if (right - left < body.Width) return room;
    return Rect::FromCorners({left, room.Bottom()}, {right, room.Top()});
}

}  // namespace game
