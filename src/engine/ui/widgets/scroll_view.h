#pragma once

#include <optional>

#include "engine/binding/bound.h"
#include "engine/events/event.h"
#include "engine/motion/tween.h"
#include "engine/ui/control.h"
#include "engine/ui/layout/frame.h"

namespace engine {

// Moves a content that is larger than its viewport: by finger, with inertia and a soft pull at the ends, and by wheel.
// The content's anchor says where it starts, "StretchTop" for a list. Ready-made: the template ui/scroll_view.
class ScrollView : public Control,
                   public IBeginDragHandler,
                   public IDragHandler,
                   public IEndDragHandler,
                   public IWheelHandler,
                   public ILateUpdated {
public:
    bool Horizontal = false;
    bool Vertical = true;
    // A child of the viewport.
    Ref<Frame> Content;
    // Clips the content. Without one, the scroll view's own frame does.
    Ref<Frame> Viewport;
    // Units a second.
    Vector2 Velocity;
    RECORD_FROM(Control, ScrollView, Horizontal, Vertical, Content, Viewport, Velocity)
    BOUND(NormalizedPosition, Scrolled)

    // With the normalised position, in the late update of each frame in which the content has moved.
    Event<Vector2> Scrolled;

    // 0 shows the left or bottom end, 1 the right or top.
    Vector2 NormalizedPosition();
    // Stops it there. Axes that it doesn't scroll along stay as they are.
    void SetNormalizedPosition(Vector2 position);
    // The same in a tween, which a finger ends.
    Tween ScrollTo(Vector2 position, float seconds);
    bool IsDragged() const { return _pointer.has_value(); }

    // A finger stops it.
    void OnDragPossible(const PointerEvent&) override { Velocity = {}; }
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
    // The content's offsets at which its left or bottom end, and its right or top end, meet the viewport's.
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
    Vector2 _grip;  // from the finger to where the content would be without the pull at the ends
    Vector2 _lastOffset;
    Tween _scrolling;
};

}  // namespace engine
