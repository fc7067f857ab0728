#pragma once

#include <optional>

#include "engine/scene/object.h"
#include "engine/ui/layout/anchors.h"
#include "engine/ui/layout/insets.h"

namespace engine {

// The rectangle of a piece of UI, in the units of the reference screen, y upwards.
//
//     <Frame Size="300 80"/>                                      in the middle of its parent
//     <Frame Anchor="TopLeft" Offset="20 -20" Size="300 80"/>     its upper left corner 20 from the parent's
//     <Frame Margin="40"/>                                        fills the parent but for a margin
//     <Frame Anchor="StretchTop" Size="0 120"/>                   a bar along the top
//     <Frame Anchor="Bottom" Size="600 0"/>                       as high as its content
//
// A widget without a Frame gets a plain one: it fills its parent, or takes the size of its content in a row or column.
// Members may be written at any time. Moving the object itself changes Offset.
class Frame : public Component {
public:
    Anchors Anchor;
    Vector2 Offset;
    // 0 along an axis: as far as the anchors stretch, else as large as the content.
    Vector2 Size;
    Vector2 MinSize;
    Insets Margin;
    // The point, 0 to 1, that lies on the anchor and about which the object turns and scales. Without one the side or
    // corner that the anchor names lies there, and the object turns about its middle.
    std::optional<Vector2> Pivot;
    // In a row or column: its share of the room that the others leave.
    float Grow = 0;
    // In a row, column or grid: takes no place, and is held by its anchors.
    bool Floating = false;
    RECORD_FROM(Component, Frame, Anchor, Offset, Size, MinSize, Margin, Pivot, Grow, Floating)

    // The object's frame; it gets one if it has none.
    static Frame& Of(Object& object);

    // ---- All of these are right at once: also in the call that changed the tree, and for hidden objects.
    // In the object's own space.
    Rect Area();
    Vector2 ActualSize() { return Area().Size(); }
    // The upright rectangle around it in screen pixels; empty outside of a canvas.
    Rect ScreenRect();
    bool ContainsScreenPoint(Vector2 point);
    // Offset, with what has been done to the object's position.
    Vector2 AnchoredPosition();
    void SetAnchoredPosition(Vector2 offset);
    // Exactly this size, 0 included.
    void SetSize(Vector2 size);

    // The area as the last layout left it. Costs nothing.
    const Rect& LastArea() const { return _area; }
    // The object's local position when Offset is zero, likewise.
    Vector2 Home() const { return _home; }
    // From screen pixels to the object's own space.
    Vector2 FromScreen(Vector2 point) const { return ToScreen().Inverse().Point(point); }

protected:
    void OnCreated() override { _placedOffset = Offset; }

private:
    friend class Arranger;

    // What the last layout was made from.
    struct Rules {
        Anchors Anchor;
        Vector2 Size;
        Vector2 MinSize;
        Insets Margin;
        std::optional<Vector2> Pivot;
        float Grow = 0;
        bool Floating = false;
        bool operator==(const Rules&) const = default;
    };
    Rules CurrentRules() const { return {Anchor, Size, MinSize, Margin, Pivot, Grow, Floating}; }
    Affine ToScreen() const;

    Rules _rules;
    Rect _area;
    Vector2 _home;
    Vector2 _placedAt;
    Vector2 _placedOffset;
    bool _isInLayout = false;
    bool _followsContent = false;
};

// Brings the frames of an object, and of all that is shown below it, up to date. The end of each frame does so anyway.
void LayOutNow(Object& object);

}  // namespace engine
