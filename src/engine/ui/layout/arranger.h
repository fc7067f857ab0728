#pragma once

#include "engine/math/rect.h"

namespace engine {

class Frame;
class Graphic;
class Layout;
class Object;

// The layout algorithm, for canvases and layouts. Widths are settled before heights, since wrapped text needs that.
class Arranger {
public:
    // Holds the object by its anchors, and lays out what is shown below it.
    static void Arrange(Object& object);
    // The same with a rectangle that a layout has chosen, in the parent's space.
    static void Put(Frame& frame, const Rect& place);
    // The same for the root of a canvas that covers the screen: its object isn't moved.
    static void Cover(Frame& frame, Vector2 size);

    // Its own size, else that of its content.
    static float WantedWidth(Frame& frame);
    static float WantedHeight(Frame& frame, float width);

    // Looks for changes of one object's components, and lays out as little as they can affect.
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
