#pragma once

#include <vector>

#include "engine/graphics/drawable.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

// Removes fog and mist in a wave that begins in the middle of their area.
class FogParting : public engine::Drawable {
public:
    // Both functions copy what the renderer shows now, so that it can be hidden at once. This one lets a cloud rise to
    // the layer of this component, where it covers the hidden objects, and then drift outwards.
    void Part(const engine::SpriteRenderer& cloud, engine::Vector2 middle);
    // Lets mist disappear in its place, while sparks rise from it.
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
    float _distance = 3;    // how far a cloud drifts, and how high a spark rises
    float _waveSpeed = 20;  // how fast the wave spreads, in units a second
    float _swell = 0.3f;
    std::vector<engine::SpriteRef> _sparks;  // the cells use them in turn

    std::vector<Puff> _puffs;
    double _end = 0;

    RECORD_FROM(engine::Drawable, FogParting, _duration, _distance, _waveSpeed, _swell, _sparks)
};

}  // namespace game
