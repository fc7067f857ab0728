#pragma once

#include "engine/graphics/sorting_layer.h"
#include "engine/math/affine.h"
#include "engine/scene/component.h"

namespace engine {

class DrawList;

// A component with a place in the picture's order: by sorting layer, then by order number; then what stands lower in
// the world covers what stands higher, and later objects cover earlier ones. The camera of its object's layer draws it.
// Below a canvas it is a piece of UI instead: drawn in the order of children, faded by groups and cut by masks; Layer
// and Order then count only among those of one object.
class Drawable : public Component {
public:
    SortingLayer Layer = SortingLayer::Default;
    int Order = 0;
    RECORD_FROM(Component, Drawable, Layer, Order)

    DrawOrder Place() const;
    // Only adds to the list: it must change no object, and isn't called in runs without pictures.
    virtual void Draw(DrawList& list, const Affine& worldToScreen) const = 0;
    // The length of one of its own units below a canvas.
    virtual float UnitInUi() const { return 1; }
};

// Everything on its object and below is sorted among itself, and then drawn as one item at the group's place.
class SortingGroup final : public Drawable {
public:
    RECORD_FROM(Drawable, SortingGroup)
    void Draw(DrawList&, const Affine&) const override {}
};

}  // namespace engine
