#pragma once

#include <cstdint>

#include "engine/math/vector.h"
#include "engine/scene/object.h"

namespace engine {

struct RaycastHit {
    Ref<Object> Target;
    Vector3 WorldPosition;
    uint64_t Order = 0;  // objects with a greater value cover those with a smaller one
};

}  // namespace engine
