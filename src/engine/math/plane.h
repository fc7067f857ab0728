#pragma once

#include "engine/math/number.h"
#include "engine/math/vector.h"

namespace engine {

struct Ray {
    Vector3 Origin;
    Vector3 Direction;
};

// All points p with Normal·p + Distance = 0.
struct Plane {
    Vector3 Normal;
    float Distance = 0;

    // The point where the ray's line meets the plane, which may be behind the ray's origin. For a ray parallel to the
    // plane, the ray's origin.
    Vector3 Meet(const Ray& ray) const {
        float approach = Vector3::Dot(Normal, ray.Direction);
        if (NearlyEqual(approach, 0)) return ray.Origin;
        return ray.Origin + ray.Direction * ((-Vector3::Dot(Normal, ray.Origin) - Distance) / approach);
    }
};

}  // namespace engine
