#pragma once

#include "engine/graphics/material_ref.h"
#include "map/view/scenery/scatter.h"

namespace game {

// Pictures that grow one after another when an area is healed: flowers, bunting, a fountain's water.
class BloomingMeadow final : public Scatter {
public:
    // They follow the healing effect of the area on which they stand.
    void Follow(engine::MaterialRef heal) { _heal = std::move(heal); }

    RECORD_FROM(Scatter, BloomingMeadow, _openingWidth)

private:
    float Growth(engine::Vector2 place) const override;

    float _openingWidth = 2.5f;  // they grow over this distance behind the edge of the light
    engine::MaterialRef _heal;
};

}  // namespace game
