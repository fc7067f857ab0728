#pragma once

#include <vector>

#include "engine/graphics/drawable.h"
#include "engine/graphics/material_ref.h"
#include "engine/graphics/sprite_ref.h"

namespace engine {

// A ribbon along the path of its object, which gets narrower and fades towards its end. Hiding the object clears it.
class TrailRenderer : public Drawable, public ILateUpdated {
public:
    float Time = 0.25f;  // how long a piece stays
    float Width = 0.4f;  // at the head, in the object's units
    Color Tint;
    Color EndTint{1, 1, 1, 0};
    // its middle column is drawn across the ribbon, its right half at the head; without it, the ribbon is plain
    SpriteRef Sprite;
    MaterialRef Material;
    RECORD_FROM(Drawable, TrailRenderer, Time, Width, Tint, EndTint, Sprite, Material)

    void Clear() { _points.clear(); }

    void OnLateUpdate() override;
    void Draw(DrawList& list, const Affine& worldToScreen) const override;

protected:
    void OnDisabled() override { Clear(); }

private:
    struct Point {
        Vector2 Place;
        double Born;
    };
    std::vector<Point> _points;  // oldest first
};

}  // namespace engine
