#pragma once

#include "engine/graphics/draw_steps.h"
#include "engine/math/vector.h"
#include "engine/scene/component.h"

namespace engine {

// Promises that everything its object and those below draw is between two corners, in the object's space. Then they
// cost almost nothing while they are off the screen, and while they are on it, the list of what to draw is kept. Useful
// for objects of which there are hundreds. Best as the first component.
class Extent final : public Component {
public:
    Vector2 From;
    Vector2 To;
    RECORD_FROM(Component, Extent, From, To)

    // The steps that draw its object and everything below.
    const DrawSteps& Steps() const;

private:
    mutable DrawSteps _steps;
    mutable uint32_t _treeVersion = 0;  // the version for which the steps were listed
};

}  // namespace engine
