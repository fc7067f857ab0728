#pragma once

#include "engine/graphics/material_ref.h"
#include "map/view/scenery/scatter.h"

namespace game {

// Pictures that spring up one after another where a heal comes by: flowers, bunting, a fountain's water.
class BloomingMeadow final : public Scatter {
public:
    // The heal of the area that they grow on.
    void Follow(engine::MaterialRef heal) { _heal = std::move(heal); }

    RECORD_FROM(Scatter, BloomingMeadow, _openingWidth)

private:
    float Growth(engine::Vector2 place) const override;

    float _openingWidth = 2.5f;  // behind the edge of the light, where they open
    engine::MaterialRef _heal;
};

}  // namespace game
