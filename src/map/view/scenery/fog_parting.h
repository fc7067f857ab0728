#pragma once

#include <vector>

#include "engine/graphics/drawable.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

// Lets fog that has lifted drift outwards and melt, beginning in the middle of its area.
class FogParting : public engine::Drawable {
public:
    // Goes on showing what the renderer shows now, so that it can be hidden at once.
    void Add(const engine::SpriteRenderer& fog, engine::Vector2 middle);

    void Draw(engine::DrawList& list, const engine::Affine& worldToScreen) const override;

private:
    struct Puff {
        engine::SpriteRef Sprite;
        engine::Color Tint;
        engine::DrawOrder Order;
        engine::Vector2 Position;
        engine::Vector2 Scale;
        engine::Vector2 Way;
        double Start = 0;
    };

    float _duration = 1;
    float _distance = 3;    // how far a puff drifts
    float _waveSpeed = 20;  // at which the parting spreads, in units a second
    float _swell = 0.3f;

    std::vector<Puff> _puffs;
    double _end = 0;

    RECORD_FROM(engine::Drawable, FogParting, _duration, _distance, _waveSpeed, _swell)
};

}  // namespace game
