#include "map/view/scenery/scatter.h"

#include "engine/render/draw_sprite.h"
#include "engine/scene/define_component.h"
#include "map/view/scenery/cell_noise.h"

DEFINE_COMPONENT(game::Scatter)

namespace game {

using namespace engine;

void Scatter::OnCreated() {
    for (int x = 0; x < _rows.X; ++x) {
        for (int y = 0; y < _rows.Y; ++y) {
            float along = (static_cast<float>(x) + CellNoise({x, y}, 1)) / static_cast<float>(_rows.X);
            float across = (static_cast<float>(y) + CellNoise({x, y}, 2)) / static_cast<float>(_rows.Y);
            Add(_along * along + _across * across);
        }
    }
}

void Scatter::Draw(DrawList& list, const Affine& worldToScreen) const {
    if (_sprites.empty()) return;
    Affine toWorld = Owner().ToWorld();
    for (size_t i = 0; i < _places.size(); ++i) {
        float size = _size.At(CellNoise({static_cast<int>(i), 0}, 3)) * Growth(toWorld.Point(_places[i]));
        if (size <= 0) continue;
        Affine placement = toWorld * Affine::Placed(_places[i], 0, {size, size});
        DrawSprite(list, OrderOf(Layer, Order, placement.Origin.Y), worldToScreen * placement,
                   *_sprites[i % _sprites.size()], Paint(_tint));
    }
}

}  // namespace game
