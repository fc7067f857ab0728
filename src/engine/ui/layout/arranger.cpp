/*
 * Gives frames their sizes and places. Sizes that aren't set are measured from the content
 * upwards, while areas are assigned from the parent downwards, so a parent's area is ready before
 * its children are attached to it. Hold places a frame by its anchors, Put within a given
 * rectangle, and Cover over the screen; all three then go on to the children. Follow compares a
 * frame with what the last layout recorded, and starts a new layout only as far up as the change
 * can matter.
 */
#include "engine/ui/layout/arranger.h"

#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "engine/ui/layout/layout.h"

namespace engine {
namespace {

constexpr Vector2 kMiddle{0.5f, 0.5f};

// Checks whether the component itself is enabled, not whether it is shown, since hidden trees are laid out too.
template <class T>
T* Enabled(const Object& object) {
    T* component = object.Get<T>();
    return component && component->IsEnabled() ? component : nullptr;
}

bool IsRootCanvas(Object& object) {
    const Canvas* canvas = object.Get<Canvas>();
    return canvas && canvas->IsRoot();
}

// The frame in which an object lies. Objects between that have no frame are skipped.
Frame* ParentFrame(Object& object) {
    // A root canvas counts as having no parent frame, even if its object lies below others.
    return object.Parent() && !IsRootCanvas(object) ? object.Parent()->GetAbove<Frame>() : nullptr;
}

// Visits the shown children that stretch along an axis. Their content counts as their parent's content too.
void ForEachStretching(const Object& object, float Vector2::* axis, FunctionRef<void(Frame&)> visit) {
    // Doesn't go below a child that has a frame: measuring that child takes in its own content.
    for (Object* child : object.Children()) {
        if (!child->IsSwitchedOn()) continue;
        Frame* frame = child->Get<Frame>();
        if (!frame) {
            ForEachStretching(*child, axis, visit);
        } else if (!frame->Floating && frame->Anchor.Min.*axis == 0 && frame->Anchor.Max.*axis == 1) {
            visit(*frame);
        }
    }
}

// What the anchors span along one axis, less the margins.
struct Span {
    float Low = 0;
    float Length = 0;
    // Used when the frame has no Pivot.
    float Side = 0.5f;  // which point of the frame is attached: 0 its low end, 1 its high end
    bool Stretches = false;
};

Span SpanOf(const Frame& frame, const Frame* parent, float Vector2::* axis) {
    // With a zero span and the side 0.5, a frame without a parent is centred on the origin.
    if (!parent) return {};
    float min = frame.Anchor.Min.*axis, max = frame.Anchor.Max.*axis;
    float start = parent->LastArea().Position().*axis + frame.Margin.Low().*axis;
    float room = parent->LastArea().Size().*axis, margins = frame.Margin.Total().*axis;
    // In a parent from -200 to 200 with the margins 10 and 30, the anchor 0 gives -190 for the low
    // end and the anchor 1 gives -190 + 360 = 170 for the high end. Stretched from 0 to 1, the
    // span starts at -190 and is 360 long.
    if (min == max) return {start + (room - margins) * min, 0, min == 0 || min == 1 ? min : 0.5f, false};
    return {start + room * min, std::max(0.f, room * (max - min) - margins), 0.5f, true};
}

}  // namespace

float Arranger::WantedWidth(Frame& frame) {
    // A Size of 0 means that the content decides; MinSize is the lower limit either way.
    return std::max(frame.MinSize.X, frame.Size.X > 0 ? frame.Size.X : ContentWidth(frame));
}

float Arranger::WantedHeight(Frame& frame, float width) {
    return std::max(frame.MinSize.Y, frame.Size.Y > 0 ? frame.Size.Y : ContentHeight(frame, width));
}

float Arranger::ContentWidth(Frame& frame) {
    // Remembers that this frame's size was asked of its content, so that Follow reacts to changes
    // in the content and passes them on upwards.
    frame._followsContent = true;
    // An enabled layout measures alone; the graphic and the stretching children then don't count.
    if (Layout* layout = Enabled<Layout>(frame.Owner())) return layout->ContentWidth() + layout->Padding.Total().X;
    Graphic* graphic = frame.Owner().Get<Graphic>();
    float width = graphic ? graphic->NaturalWidth(frame.Size.Y) : 0;
    ForEachStretching(frame.Owner(), &Vector2::X,
                      [&width](Frame& child) { width = std::max(width, WantedWidth(child) + child.Margin.Total().X); });
    return width;
}

float Arranger::ContentHeight(Frame& frame, float width) {
    frame._followsContent = true;
    if (Layout* layout = Enabled<Layout>(frame.Owner())) {
        Vector2 padding = layout->Padding.Total();
        return layout->ContentHeight(std::max(0.f, width - padding.X)) + padding.Y;
    }
    Graphic* graphic = frame.Owner().Get<Graphic>();
    float height = graphic ? graphic->NaturalHeight(width) : 0;
    ForEachStretching(frame.Owner(), &Vector2::Y, [&](Frame& child) {
        // Only Stretches is used from this span. Its length comes from the frame's last area,
        // which may be out of date while measuring, so the child's width is worked out from the
        // given one: 300 less margins of 40 is 260.
        Span span = SpanOf(child, &frame, &Vector2::X);
        Vector2 margin = child.Margin.Total();
        float spanned = width * (child.Anchor.Max.X - child.Anchor.Min.X) - margin.X;
        float childWidth = span.Stretches && child.Size.X == 0 ? spanned : WantedWidth(child);
        height = std::max(height, WantedHeight(child, childWidth) + margin.Y);
    });
    return height;
}

void Arranger::Arrange(Object& object) {
    const Canvas* canvas = object.Get<Canvas>();
    if (canvas && canvas->CoversScreen()) return Cover(Frame::Of(object), canvas->ScreenSizeInUnits());
    HoldBelow(object, ParentFrame(object));
}

void Arranger::HoldBelow(Object& object, const Frame* parent) {
    // Stops at the nearest frames, since Hold takes care of what lies below them. Objects without
    // a frame pass the same parent on.
    if (Frame* frame = object.Get<Frame>()) return Hold(*frame, parent);
    for (Object* child : object.Children()) {
        if (child->IsSwitchedOn()) HoldBelow(*child, parent);
    }
}

void Arranger::Hold(Frame& frame, const Frame* parent) {
    Span x = SpanOf(frame, parent, &Vector2::X), y = SpanOf(frame, parent, &Vector2::Y);
    Vector2 size;
    // The width comes first because the height of the content may depend on it. A Size that is set
    // wins over stretching.
    size.X = x.Stretches && frame.Size.X == 0 ? std::max(x.Length, frame.MinSize.X) : WantedWidth(frame);
    size.Y = y.Stretches && frame.Size.Y == 0 ? std::max(y.Length, frame.MinSize.Y) : WantedHeight(frame, size.X);
    Vector2 side = frame.Pivot.value_or(Vector2{x.Side, y.Side});
    // The attached point of the frame, in the parent's coordinates. If a right edge is held at 170
    // and the frame is 100 wide without a Pivot, its origin goes to 170 + 100 * (0.5 - 1) = 120,
    // and it reaches from 70 to 170.
    Vector2 held = Vector2{x.Low, y.Low} + Vector2{x.Length, y.Length} * side;
    // Set before Move, which treats frames in a layout differently.
    frame._isInLayout = false;
    SetArea(frame, size);
    Move(frame, held + size * (frame.Pivot.value_or(kMiddle) - side));
    ArrangeChildren(frame);
}

void Arranger::Put(Frame& frame, const Rect& place) {
    frame._isInLayout = true;
    SetArea(frame, place.Size());
    // The area is relative to the frame's origin. For a place that starts at 20 and is 100 wide, a
    // middle pivot gives an area from -50, so the origin goes to 70.
    Move(frame, place.Position() - frame._area.Position());
    ArrangeChildren(frame);
}

void Arranger::Cover(Frame& frame, Vector2 size) {
    // There is no Move here, since Canvas::CoverScreen positions the object.
    frame._rules = frame.CurrentRules();
    frame._area = Rect::FromCorners(-size / 2, size / 2);
    ArrangeChildren(frame);
}

void Arranger::SetArea(Frame& frame, Vector2 size) {
    // Recorded at each layout, as Follow finds changed settings by comparing with it.
    frame._rules = frame.CurrentRules();
    Vector2 corner = -size * frame.Pivot.value_or(kMiddle);
    frame._area = {corner.X, corner.Y, size.X, size.Y};
}

void Arranger::Move(Frame& frame, Vector2 home) {
    Vector3 position = frame.Owner().LocalPosition();
    // The object was moved from outside if it isn't where it was last put and Offset is unchanged.
    // The move then becomes the Offset: moved from its home 100 to 130, it gets 30, and if its
    // home later becomes 200, it goes to 230. If Offset was changed too, Offset wins.
    bool wasMoved = position.XY() != frame._placedAt && frame.Offset == frame._placedOffset;
    frame._home = home;
    if (wasMoved && !frame._isInLayout) {
        frame.Offset = position.XY() - home;
        frame._placedAt = position.XY();
    } else {
        frame._placedAt = home + frame.Offset;
        frame.Owner().SetLocalPosition({frame._placedAt.X, frame._placedAt.Y, position.Z});
    }
    frame._placedOffset = frame.Offset;
}

void Arranger::ArrangeChildren(Frame& frame) {
    Object& object = frame.Owner();
    // This layout already takes account of the change, here and for the layout below. Left
    // untaken, it would make Follow arrange everything again.
    if (Graphic* graphic = object.Get<Graphic>()) graphic->TakeSizeChange();
    Layout* layout = Enabled<Layout>(object);
    if (layout) {
        layout->TakeChange();
        layout->PlaceChildren(layout->Padding.Inside(frame._area));
    }
    for (Object* child : object.Children()) {
        // The layout places its other children itself; only floating ones are still held by their
        // anchors.
        if (child->IsSwitchedOn() && (!layout || Frame::Of(*child).Floating)) HoldBelow(*child, &frame);
    }
}

void Arranger::Follow(Frame& frame, Graphic* graphic, Layout* layout) {
    bool hasChanged = frame._rules != frame.CurrentRules() || (layout && layout->TakeChange()) ||
                      (graphic && frame._followsContent && graphic->TakeSizeChange());
    if (hasChanged) {
        Frame* top = &frame;
        for (Frame* parent; (parent = ParentFrame(top->Owner())); top = parent) {
            // Climbs while the parent's size or arrangement may depend on this frame, and stops
            // below the first parent for which neither holds.
            if (!parent->_followsContent && !Enabled<Layout>(parent->Owner())) break;
        }
        return Arrange(top->Owner());
    }
    // An animation may move an object that a layout has placed. The next layout puts it back.
    bool wasMoved = !frame._isInLayout && frame.Owner().LocalPosition().XY() != frame._placedAt;
    // The home stays the same. Move either turns the new position into an Offset or applies a
    // changed Offset.
    if (wasMoved || frame.Offset != frame._placedOffset) Move(frame, frame._home);
}

}  // namespace engine
