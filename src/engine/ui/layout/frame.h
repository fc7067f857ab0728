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
//     <Frame Margin="40"/>                                        fills the parent except for a margin
//     <Frame Anchor="StretchTop" Size="0 120"/>                   a bar along the top
//     <Frame Anchor="Bottom" Size="600 0"/>                       as high as its content
//
// A widget without a Frame gets a plain one: it fills its parent, or takes the size of its content in a row or column.
// Members may be written at any time. Moving the object itself changes Offset.
class Frame : public Component {
public:
    Anchors Anchor;
    Vector2 Offset;
    // If 0 along an axis, the frame is as large as its anchors are apart, or else as its content.
    Vector2 Size;
    Vector2 MinSize;
    Insets Margin;
    // The point of the frame, from 0 to 1, that lies on the anchor, and about which the object turns and scales. If not
    // set, the side or corner that the anchor names lies on it, and the object turns about its middle.
    std::optional<Vector2> Pivot;
    // In a row or column: its share of the room that is left over.
    float Grow = 0;
    // In a row, column or grid: the frame is left out of the line, and placed by its anchors.
    bool Floating = false;
    RECORD_FROM(Component, Frame, Anchor, Offset, Size, MinSize, Margin, Pivot, Grow, Floating)

    // The object's frame. One is added if it has none.
    static Frame& Of(Object& object);

    // ---- These are always up to date, even in the call that has changed the tree, and for hidden objects.
    // The area in the object's own space.
    Rect Area();
    Vector2 ActualSize() { return Area().Size(); }
    // The upright rectangle around it in screen pixels; empty outside of a canvas.
    Rect ScreenRect();
    bool ContainsScreenPoint(Vector2 point);
    // Offset, including any move of the object itself.
    Vector2 AnchoredPosition();
    void SetAnchoredPosition(Vector2 offset);
    // Sets exactly this size, even 0.
    void SetSize(Vector2 size);

    // The area after the last layout. Unlike Area, this calculates nothing.
    const Rect& LastArea() const { return _area; }
    // The object's local position if Offset were zero, as of the last layout.
    Vector2 Home() const { return _home; }
    // From screen pixels to the object's own space.
    Vector2 FromScreen(Vector2 point) const { return ToScreen().Inverse().Point(point); }

protected:
    void OnCreated() override { _placedOffset = Offset; }

private:
    friend class Arranger;

    // The values with which the last layout was made.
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

// Updates the frames of an object, and of all that is shown below it, at once. Otherwise that happens at the end of the
// frame.
void LayOutNow(Object& object);

}  // namespace engine
