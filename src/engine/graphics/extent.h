#pragma once

#include "engine/math/vector.h"
#include "engine/scene/component.h"

namespace engine {

// Promises that all that its object and those below draw lies between two corners, in the object's space. Off the
// screen they then cost a frame next to nothing. For what there are hundreds of; best as the first component.
class Extent final : public Component {
public:
    Vector2 From;
    Vector2 To;
    RECORD_FROM(Component, Extent, From, To)
};

}  // namespace engine
