#pragma once

#include <vector>

#include "engine/graphics/drawable.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "engine/math/range.h"

namespace game {

// Many still pictures without an object each: trees, rocks, waves. They take turns, and look the same on every run.
//
//     <Scatter _sprites="scenery/pine; scenery/oak" _places="3 4; 5 4.5; 7 6" _size="0.9 1.1"/>
//     <Scatter _sprites="scenery/wave" _rows="12 8" _along="40 0" _across="0 30"/>
class Scatter : public engine::Drawable {
public:
    void Add(engine::Vector2 position) { _places.push_back(position); }
    void Draw(engine::DrawList& list, const engine::Affine& worldToScreen) const override;

protected:
    // Of the picture that stands there in the world: 0 hides it, 1 is its whole size.
    virtual float Growth(engine::Vector2) const { return 1; }

private:
    void OnCreated() override;

    std::vector<engine::SpriteRef> _sprites;
    std::vector<engine::Vector2> _places;
    engine::FloatRange _size{1, 1};
    engine::Color _tint;

    // A field from the object along two sides, cut into so many plots; each gets one picture, somewhere.
    engine::Vector2Int _rows;
    engine::Vector2 _along;
    engine::Vector2 _across;

    RECORD_FROM(engine::Drawable, Scatter, _sprites, _places, _size, _tint, _rows, _along, _across)
};

}  // namespace game
