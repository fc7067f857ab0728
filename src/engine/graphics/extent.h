#pragma once

#include "engine/graphics/draw_steps.h"
#include "engine/math/vector.h"
#include "engine/scene/component.h"

namespace engine {

// Promises that all that its object and those below draw lies between two corners, in the object's space. Off the
// screen they then cost a frame next to nothing, and on it they aren't searched for what there is to draw. For what
// there are hundreds of; best as the first component.
class Extent final : public Component {
public:
    Vector2 From;
    Vector2 To;
    RECORD_FROM(Component, Extent, From, To)

    // What draws its object and all below.
    const DrawSteps& Steps() const;

private:
    mutable DrawSteps _steps;
    mutable uint32_t _treeVersion = 0;  // for which they were listed
};

}  // namespace engine
