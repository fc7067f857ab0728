#pragma once

#include "map/view/level_element_visual.h"

namespace game {

// What peeks out of the fog. Each child of its object shows until the fog of its area parts.
class FogHints : public LevelElementVisual {
public:
    void SetVisual() override;

    RECORD_FROM(LevelElementVisual, FogHints)
};

}  // namespace game
