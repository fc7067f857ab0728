#pragma once

#include "map/view/level_element_visual.h"

namespace game {

// Objects that can be seen above the fog. Each child is shown until the fog of its area has parted.
class FogHints : public LevelElementVisual {
public:
    void SetVisual() override;

    RECORD_FROM(LevelElementVisual, FogHints)
};

}  // namespace game
