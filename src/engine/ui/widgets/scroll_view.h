#pragma once

#include <optional>

#include "engine/binding/bound.h"
#include "engine/events/event.h"
#include "engine/motion/tween.h"
#include "engine/ui/control.h"
#include "engine/ui/layout/frame.h"

namespace engine {

// Scrolls a content that is larger than its viewport: by finger, with inertia and a soft resistance at the ends, and by
// wheel. The content's anchor says where it starts, such as "StretchTop" for a list. The template ui/scroll_view has
// one.
class ScrollView : public Control,
                   public IBeginDragHandler,
                   public IDragHandler,
                   public IEndDragHandler,
                   public IScrollHandler,
                   public IWheelHandler,
                   public ILateUpdated {
public:
    bool Horizontal = false;
    bool Vertical = true;
    // A child of the viewport.
    Ref<Frame> Content;
    // The frame that clips the content. If not set, the scroll view's own frame.
    Ref<Frame> Viewport;
    // In units per second.
    Vector2 Velocity;
    RECORD_FROM(Control, ScrollView, Horizontal, Vertical, Content, Viewport, Velocity)
    BOUND(NormalizedPosition, Scrolled)

    // Reports NormalizedPosition, in the late update of each frame in which the content has moved.
    Event<Vector2> Scrolled;

    // At 0 the left or bottom end is shown, at 1 the right or top.
    Vector2 NormalizedPosition();
    // Moves the content there and stops it. Axes along which it can't be scrolled aren't changed.
    void SetNormalizedPosition(Vector2 position);
    // Scrolls there in the given time. A finger stops the tween.
    Tween ScrollTo(Vector2 position, float seconds);
    bool IsDragged() const { return _pointer.has_value(); }

    bool Stop() override;
    Vector2 Place() const override { return Content ? Content->Offset : Vector2(); }
    void OnBeginDrag(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnEndDrag(const PointerEvent& event) override;
    void OnWheel(const PointerEvent& event) override;
    void OnLateUpdate() override;

protected:
    void OnCreated() override;
    void OnDisabled() override;

private:
    using Axis = float Vector2::*;
    // The offsets of the content at which its left or bottom end, and its right or top end, are at the viewport's.
    struct Range {
        float AtLow = 0;
        float AtHigh = 0;
        float Clamp(float offset) const { return std::clamp(offset, AtHigh, AtLow); }
    };

    void ForEachAxis(FunctionRef<void(Axis)> visit) const;
    Frame& View() const { return Viewport ? *Viewport : Frame::Of(Owner()); }
    Range RangeOf(Axis axis) const;
    Vector2 LastPosition() const;
    void Glide(Axis axis, float seconds);

    std::optional<int> _pointer;
    std::optional<int> _refused;  // began its drag while this took no touches
    Vector2 _grip;  // from the finger to the place where the content would be without the resistance at the ends
    Vector2 _lastOffset;
    Tween _scrolling;
};

}  // namespace engine
