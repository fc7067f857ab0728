#pragma once

#include <array>
#include <vector>

#include "engine/graphics/drawable.h"
#include "engine/graphics/sprite_ref.h"
#include "map/view/level_element_visual.h"

namespace game {

class Scatter;

// A coast cell, and the part of the shore's picture that is visible there. The rest is covered by neighbouring pictures
// or by grass. Drawing it too would take many times as long.
struct CoastPiece {
    engine::Vector2 Position;
    std::array<engine::Vector2, 4> Corners;
};

// Draws the same picture on every coast cell. Together they form a band round the island: lagoon, foam or turf.
class ShorePass : public engine::Drawable {
public:
    void SetCoast(std::vector<CoastPiece> coast);
    void Draw(engine::DrawList& list, const engine::Affine& worldToScreen) const override;

private:
    engine::SpriteRef _sprite;
    float _drop = 0;   // how far the middle of the shape is below the picture's pivot
    float _swell = 0;  // how much the band grows and shrinks, as a share of its size
    float _swellTime = 4;
    float _swellDelay = 0;

    std::vector<CoastPiece> _coast;

    RECORD_FROM(engine::Drawable, ShorePass, _sprite, _drop, _swell, _swellTime, _swellDelay)
};

// Finds the coast of the map for the passes on its object, and for the cliffs.
class Shore : public LevelElementVisual {
public:
    void SetVisual() override;

private:
    // These get the middle of each cell with water to its lower left, or to its lower right.
    engine::Ref<Scatter> _leftCliff;
    engine::Ref<Scatter> _rightCliff;

    RECORD_FROM(LevelElementVisual, Shore, _leftCliff, _rightCliff)
};

}  // namespace game
