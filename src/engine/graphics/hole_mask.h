#pragma once

#include <vector>

#include "engine/graphics/drawable.h"
#include "engine/math/color.h"
#include "engine/math/rect.h"

namespace engine {

// A shape that is cut out of the HoleMask above it, around its object and in that object's units.
class Hole : public Component {
public:
    Vector2 Size{1, 1};
    // 0 leaves the corners sharp, 1 makes the shorter sides half circles.
    float Roundness = 0;
    RECORD_FROM(Component, Hole, Size, Roundness)
};

// Dims the whole screen, except for the working Holes on its object and below. They may overlap.
class HoleMask : public Drawable {
public:
    Color Tint{0, 0, 0, 0.6f};
    RECORD_FROM(Drawable, HoleMask, Tint)

    bool IsInHole(Vector2 screenPoint) const;
    void Draw(DrawList& list, const Affine& worldToScreen) const override;

private:
    // A hole on the screen.
    struct Cut {
        Rect Area;
        float Radius;
        // How far it reaches to either side of its middle at a height.
        float ReachAt(float y) const;
    };
    void FindCuts() const;

    // Kept between frames for their memory.
    mutable std::vector<Hole*> _holes;
    mutable std::vector<Cut> _cuts;
    mutable std::vector<float> _heights;
};

}  // namespace engine
