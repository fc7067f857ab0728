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
    // The ellipse that fills the picture of the first SpriteRenderer on the object or below it, times Size.
    Picture,
    // The area of the object's frame, on a canvas in the world.
    Frame,
};
ENUM_NAMES(ColliderShape, Box, Ellipse, Diamond, Polygon, Picture, Frame)

// The area of an object in the world that can be touched while the component is active.
class Collider : public Component {
public:
    ColliderShape Shape = ColliderShape::Box;
    Vector2 Offset;
    Vector2 Size{1, 1};
    std::vector<Vector2> Points;  // "0 0; 1 0; 0.5 2"
    RECORD_FROM(Component, Collider, Shape, Offset, Size, Points)

    bool Contains(Vector2 worldPoint) const { return OffCenter(worldPoint) <= 1; }
    // 0 in the middle, 1 on the edge, more outside. For a polygon, every point inside gives 1.
    float OffCenter(Vector2 worldPoint) const;
    // The point in the world where a finger would touch it: its middle, or near that if the picture has a hole there or
    // something is in front.
    Vector2 TouchPoint() const;
    // The visible part of it: 1 if nothing covers it.
    float SeenPart() const;
    // Null for another shape.
    const SpriteRenderer* Picture() const;
    // The bounds in the world. Doesn't work for polygons.
    Rect Bounds() const;

private:
    // The area, without the offset, in the units of an object.
    struct Extent {
        const Object* Space;
        Rect Area;
    };
    Extent Outline() const;
    // Whether `seen` is this collider or a picture on a child object, as a house on its plot.
    bool IsShownBy(const Collider* seen) const;

    mutable const SpriteRenderer* _picture = nullptr;
    mutable uint32_t _treeVersion = 0;  // the version for which the picture was looked up
};

// The collider that the player sees at this point of the world; null where nothing is drawn. If there are smaller
// pictures within a finger's width, it is the smallest of them, so that small things beside large ones can be hit.
Collider* PickCollider(Vector2 worldPoint);
// For a point beside all pictures: the collider around the point whose middle is nearest.
Collider* NearestCollider(Vector2 worldPoint);
// A collider that a thumb on this point would touch.
Collider* ColliderBeside(Vector2 worldPoint);

}  // namespace engine
