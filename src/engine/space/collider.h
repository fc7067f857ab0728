#pragma once

#include <vector>

#include "engine/math/rect.h"
#include "engine/math/vector.h"
#include "engine/scene/component.h"

namespace engine {

class SpriteRenderer;

enum class ColliderShape : uint8_t {
    Box,
    Ellipse,
    Diamond,
    Polygon,  // through Points
    // Size times the ellipse that fills the picture of the first SpriteRenderer on the object or below it.
    Picture,
    // What the object's frame covers, on a canvas of the world.
    Frame,
};
ENUM_NAMES(ColliderShape, Box, Ellipse, Diamond, Polygon, Picture, Frame)

// Where an object of the world can be touched, while the component works.
class Collider : public Component {
public:
    ColliderShape Shape = ColliderShape::Box;
    Vector2 Offset;
    Vector2 Size{1, 1};
    std::vector<Vector2> Points;  // "0 0; 1 0; 0.5 2"
    RECORD_FROM(Component, Collider, Shape, Offset, Size, Points)

    bool Contains(Vector2 worldPoint) const { return OffCenter(worldPoint) <= 1; }
    // 0 in the middle, 1 on the edge, more outside. All of a polygon counts as its edge.
    float OffCenter(Vector2 worldPoint) const;
    // Where a finger meets it, in the world: in its middle, or near that if the picture has a hole there, or something
    // stands before it.
    Vector2 TouchPoint() const;
    // How much of it nothing covers: 1 for all of it.
    float SeenPart() const;
    // Null for another shape.
    const SpriteRenderer* Picture() const;
    // In the world. Not of a polygon.
    Rect Bounds() const;

private:
    // Its area, without the offset, in the units of an object.
    struct Extent {
        const Object* Space;
        Rect Area;
    };
    Extent Outline() const;
    // That is itself, or a picture that stands on its own, as a house does on its plot.
    bool IsShownBy(const Collider* seen) const;

    mutable const SpriteRenderer* _picture = nullptr;
    mutable uint32_t _treeVersion = 0;  // for which it was looked up
};

// What the player sees at a point of the world; null where nothing is drawn. Of the pictures within a finger's breadth
// the rearmost counts: there is least of it to see, and so none is out of reach behind taller ones.
Collider* PickCollider(Vector2 worldPoint);
// Beside all pictures: the one whose area has the point nearest to its middle.
Collider* NearestCollider(Vector2 worldPoint);
// What a thumb still touches there.
Collider* ColliderBeside(Vector2 worldPoint);

}  // namespace engine
