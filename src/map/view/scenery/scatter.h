#pragma once

#include <vector>

#include "engine/graphics/drawable.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "engine/math/range.h"

namespace game {

// Draws many still pictures without an object for each: trees, rocks, waves. The pictures are used in turn, and always
// look the same.
//
//     <Scatter _sprites="scenery/pine; scenery/oak" _places="3 4; 5 4.5; 7 6" _size="0.9 1.1"/>
//     <Scatter _sprites="scenery/wave" _rows="12 8" _along="40 0" _across="0 30"/>
class Scatter : public engine::Drawable {
public:
    void Add(engine::Vector2 position) { _places.push_back(position); }
    void Draw(engine::DrawList& list, const engine::Affine& worldToScreen) const override;

protected:
    // The size of the picture at this place: 0 hides it, 1 is its full size.
    virtual float Growth(engine::Vector2) const { return 1; }

private:
    void OnCreated() override;

    std::vector<engine::SpriteRef> _sprites;
    std::vector<engine::Vector2> _places;
    engine::FloatRange _size{1, 1};
    engine::Color _tint;

    // A field between two sides that begin at the object. It is divided into this many plots, and each gets one picture
    // at a random place.
    engine::Vector2Int _rows;
    engine::Vector2 _along;
    engine::Vector2 _across;

    RECORD_FROM(engine::Drawable, Scatter, _sprites, _places, _size, _tint, _rows, _along, _across)
};

}  // namespace game
