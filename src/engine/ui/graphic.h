#pragma once

#include "engine/binding/bound.h"
#include "engine/graphics/material_ref.h"
#include "engine/math/affine.h"
#include "engine/math/rect.h"
#include "engine/render/draw_order.h"
#include "engine/scene/component.h"

namespace engine {

class DrawList;

// Where and how a graphic is drawn in this frame.
struct Brush {
    DrawList& List;
    DrawOrder Order;
    const Affine& ToScreen;
    const Rect& Area;
    Color Tint;                        // the graphic's own, faded by the groups above
    const engine::Material* Material;  // may be null

    Paint PaintOf(Color color = {}) const { return Material ? Paint(color * Tint, *Material) : Paint(color * Tint); }
};

// The base of what fills a frame, such as an image or a label. An object can have only one.
class Graphic : public Component {
public:
    Color Tint;
    // A material with the floats _Position_X, _Position_Y, _Size_X and _Size_Y (the middle and half the size of a
    // rectangle in screen pixels) shows only what lies inside that rectangle.
    MaterialRef Material;
    // Whether it takes pointers, however transparent it is.
    bool TakesPointers = true;
    RECORD_FROM(Component, Graphic, Tint, Material, TakesPointers)
    BOUND(Tint, Material, TakesPointers)

    virtual void Draw(const Brush&) {}
    // Whether it lets pointers through at a point of its frame, given in screen pixels.
    virtual bool HasHoleAt(Vector2) { return false; }

    // The size of its content. `height` is 0 unless the frame sets a height.
    virtual float NaturalWidth([[maybe_unused]] float height) { return 0; }
    virtual float NaturalHeight([[maybe_unused]] float width) { return 0; }
    // Returns true once after a change that may give the content another size.
    virtual bool TakeSizeChange() { return false; }

protected:
    void OnCreated() override;
};

// Shows nothing, but takes pointers.
class Surface : public Graphic {
    RECORD_FROM(Graphic, Surface)
};

}  // namespace engine
