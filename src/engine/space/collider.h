#pragma once

#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/component.h"

namespace engine {

enum class ColliderShape : uint8_t {
    Box,
    Ellipse,
    Diamond,
    Polygon,  // through Points
    // Size times the ellipse that fills the picture of the first SpriteRenderer on the object or below it.
    Picture,
};
ENUM_NAMES(ColliderShape, Box, Ellipse, Diamond, Polygon, Picture)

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
};

// Of the colliders at a point of the world, the one whose object is drawn in front; null when there is none.
// But a picture keeps its middle against the rim of another, so that none is out of reach behind taller ones.
Collider* PickCollider(Vector2 worldPoint);

}  // namespace engine
