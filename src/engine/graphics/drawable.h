#pragma once

#include "engine/graphics/sorting_layer.h"
#include "engine/math/affine.h"
#include "engine/scene/component.h"

namespace engine {

class DrawList;

// A component that is drawn. The order depends on the sorting layer, then on the order number. Then lower objects in
// the world cover higher ones, and later objects cover earlier ones. The camera of the object's layer draws it.
// Below a canvas it is a piece of UI instead: drawn in the order of children, faded by groups and cut by masks. Layer
// and Order then only sort the components of one object.
class Drawable : public Component {
public:
    SortingLayer Layer = SortingLayer::Default;
    int Order = 0;
    RECORD_FROM(Component, Drawable, Layer, Order)

    DrawOrder Place() const;
    // Adds quads to the list. It must not change any object, and isn't called in runs without pictures.
    virtual void Draw(DrawList& list, const Affine& worldToScreen) const = 0;
    // The length of one of its own units (as for Draw) in the units of a canvas.
    virtual float UnitInUi() const { return 1; }
};

// Sorts everything on its object and below among itself, and draws it as one item at the group's place.
class SortingGroup final : public Drawable {
public:
    RECORD_FROM(Drawable, SortingGroup)
    void Draw(DrawList&, const Affine&) const override {}
};

}  // namespace engine
