#pragma once

#include "engine/math/rect.h"

namespace engine {

class Frame;
class Graphic;
class Layout;
class Object;

// The layout algorithm. Canvases and layouts use it. Widths are calculated before heights, since the height of wrapped
// text depends on its width.
class Arranger {
public:
    // Places the object by its anchors, and lays out everything shown below it.
    static void Arrange(Object& object);
    // The same, but with a rectangle that a layout has chosen, in the parent's space.
    static void Put(Frame& frame, const Rect& place);
    // The same for the root of a canvas that covers the screen. Its object isn't moved.
    static void Cover(Frame& frame, Vector2 size);

    // The size that the frame sets, or else that of its content.
    static float WantedWidth(Frame& frame);
    static float WantedHeight(Frame& frame, float width);

    // Checks whether one object's components have changed, and lays out only what that can affect.
    static void Follow(Frame& frame, Graphic* graphic, Layout* layout);

private:
    static void Hold(Frame& frame, const Frame* parent);
    static void ArrangeChildren(Frame& frame);
    static void HoldBelow(Object& object, const Frame* parent);
    static void SetArea(Frame& frame, Vector2 size);
    static void Move(Frame& frame, Vector2 home);
    static float ContentWidth(Frame& frame);
    static float ContentHeight(Frame& frame, float width);
};

}  // namespace engine
