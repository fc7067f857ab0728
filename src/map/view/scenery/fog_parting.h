#pragma once

#include <vector>

#include "engine/graphics/drawable.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

// Takes fog and mist away in a wave that begins in the middle of their area.
class FogParting : public engine::Drawable {
public:
    // Both go on showing what the renderer shows now, so that it can be hidden at once.
    // A cloud rises into this component's layer, where it covers what it has hidden, and drifts outwards.
    void Part(const engine::SpriteRenderer& cloud, engine::Vector2 middle);
    // Mist melts where it lies, and sparks rise from it.
    void Melt(const engine::SpriteRenderer& mist, engine::Vector2 middle);

    void Draw(engine::DrawList& list, const engine::Affine& worldToScreen) const override;

private:
    struct Puff {
        engine::SpriteRef Sprite;
        engine::Color Tint;
        engine::DrawOrder Order;
        engine::Vector2 Position;
        engine::Vector2 Scale;
        engine::Vector2 Way;
        float Swell = 0;
        engine::SpriteRef Spark;
        double Start = 0;
    };

    Puff& AddPuff(const engine::SpriteRenderer& fog, engine::Vector2 middle);
    void DrawSpark(engine::DrawList& list, const engine::Affine& worldToScreen, const Puff& puff, float done) const;

    float _duration = 1;
    float _distance = 3;    // how far a cloud drifts, and a spark rises
    float _waveSpeed = 20;  // at which the parting spreads, in units a second
    float _swell = 0.3f;
    std::vector<engine::SpriteRef> _sparks;  // the cells take turns

    std::vector<Puff> _puffs;
    double _end = 0;

    RECORD_FROM(engine::Drawable, FogParting, _duration, _distance, _waveSpeed, _swell, _sparks)
};

}  // namespace game
