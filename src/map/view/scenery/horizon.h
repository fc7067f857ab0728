#pragma once

#include <optional>

#include "engine/math/color.h"
#include "map/view/level_element_visual.h"

namespace game {

// Fills the space around a map whose surroundings aren't the blue sea of the home island.
class Horizon final : public LevelElementVisual {
public:
    void SetVisual() override;
    void CleanUp() override;

private:
    engine::Color _color;
    std::optional<engine::Color> _atHome;

    RECORD_FROM(LevelElementVisual, Horizon, _color)
};

}  // namespace game
