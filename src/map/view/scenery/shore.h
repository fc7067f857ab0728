#pragma once

#include <array>
#include <vector>

#include "engine/graphics/drawable.h"
#include "engine/graphics/sprite_ref.h"
#include "map/view/level_element_visual.h"

namespace game {

class Scatter;

// One coast cell, and the part of a shore picture that can be seen there: the rest lies under its neighbours' pictures
// or under the grass. Without that cut the passes would fill the screen many times over.
struct CoastPiece {
    engine::Vector2 Position;
    std::array<engine::Vector2, 4> Corners;
};

// One picture on every coast cell. They grow together into one band round the island: lagoon, foam or turf.
class ShorePass : public engine::Drawable {
public:
    void SetCoast(std::vector<CoastPiece> coast);
    void Draw(engine::DrawList& list, const engine::Affine& worldToScreen) const override;

private:
    engine::SpriteRef _sprite;
    float _drop = 0;   // how far the middle of the picture's shape lies below its pivot
    float _swell = 0;  // the band breathes by this part of its size
    float _swellTime = 4;
    float _swellDelay = 0;

    std::vector<CoastPiece> _coast;

    RECORD_FROM(engine::Drawable, ShorePass, _sprite, _drop, _swell, _swellTime, _swellDelay)
};

// Finds the coast of the level for the passes on its object, and for the cliffs.
class Shore : public LevelElementVisual {
public:
    void SetVisual() override;

private:
    // They get the middle of each cell that has water to its lower left, and to its lower right.
    engine::Ref<Scatter> _leftCliff;
    engine::Ref<Scatter> _rightCliff;

    RECORD_FROM(LevelElementVisual, Shore, _leftCliff, _rightCliff)
};

}  // namespace game
