#include "engine/ui/layout/frame.h"

#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/arranger.h"

DEFINE_COMPONENT(engine::Frame)

namespace engine {
namespace {

// Used in place of 0, which would mean "as large as the content".
constexpr float kSmallestSize = 1e-4f;

Object& TopFramed(Object& object) {
    Object* top = &object;
    for (Object* above = object.Parent(); above; above = above->Parent()) {
        if (above->Get<Frame>()) top = above;
    }
    return *top;
}

// The layout skips hidden objects. So this lays out those on the way down from `top` to the object.
void LayOutHidden(Object& object, const Object& top) {
    if (&object == &top) return;
    LayOutHidden(*object.Parent(), top);
    if (!object.IsSwitchedOn()) Arranger::Arrange(object);
}

}  // namespace

void LayOutNow(Object& object) {
    if (!object.IsAlive()) return;
    Canvas* canvas = Canvas::RootOf(object);
    Object& top = canvas ? canvas->Owner() : TopFramed(object);
    canvas ? canvas->Refresh() : Arranger::Arrange(top);
    LayOutHidden(object, top);
}

Frame& Frame::Of(Object& object) {
    Frame* frame = object.Get<Frame>();
    return frame ? *frame : object.Add<Frame>();
}

Rect Frame::Area() {
    LayOutNow(Owner());
    return _area;
}

Affine Frame::ToScreen() const {
    const Canvas* canvas = Canvas::RootOf(Owner());
    return canvas ? canvas->WorldToScreen() * Owner().ToWorld() : Affine{{}, {}, {}};
}

Rect Frame::ScreenRect() {
    Rect area = Area();
    return ToScreen().Around(area);
}

bool Frame::ContainsScreenPoint(Vector2 point) {
    Rect area = Area();
    return ToScreen().Determinant() != 0 && area.Contains(FromScreen(point));
}

Vector2 Frame::AnchoredPosition() {
    LayOutNow(Owner());
    return Offset;
}

void Frame::SetAnchoredPosition(Vector2 offset) {
    // The position that the code or an animation has set before doesn't count any more.
    _placedAt = _home + offset;
    Offset = _placedOffset = offset;
    Owner().SetLocalPosition({_placedAt.X, _placedAt.Y, Owner().LocalPosition().Z});
}

void Frame::SetSize(Vector2 size) { Size = {std::max(size.X, kSmallestSize), std::max(size.Y, kSmallestSize)}; }

}  // namespace engine
