#pragma once

#include "engine/scene/component.h"

namespace game {

// A decorative part of a level's template.
class LevelElementVisual : public engine::Component {
public:
    // Called when the level's view is complete, with its cells and areas.
    virtual void SetVisual() = 0;
    // May be called several times.
    virtual void CleanUp() {}

    RECORD_FROM(engine::Component, LevelElementVisual)
};

}  // namespace game
