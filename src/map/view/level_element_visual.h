#pragma once

#include "engine/scene/component.h"

namespace game {

// A decorative part of a level's template.
class LevelElementVisual : public engine::Component {
public:
    // The level view stands, with its cells and areas.
    virtual void SetVisual() = 0;
    // May come more than once.
    virtual void CleanUp() {}

    RECORD_FROM(engine::Component, LevelElementVisual)
};

}  // namespace game
