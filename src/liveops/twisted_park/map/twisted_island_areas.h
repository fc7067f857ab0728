#pragma once

#include <vector>

#include "engine/graphics/material_ref.h"
#include "engine/scene/ref.h"
#include "liveops/twisted_park/map/twisted_border_particles.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

class BloomingMeadow;

// What the level's template has for one area of the park, or for the tree's ground.
struct TwistedIslandAreaElement {
    int AreaIndex = 0;
    engine::Ref<engine::SpriteRenderer> CoverSprite;
    float BorderDelay = 1.6f;
    std::vector<engine::Ref<engine::SpriteRenderer>> ExtraVisuals;  // they wake with the cover
    std::vector<BorderParticlesGroup> BorderParticles;
    std::vector<engine::Ref<BloomingMeadow>> Meadows;  // what springs up behind the light
    RECORD(TwistedIslandAreaElement, AreaIndex, CoverSprite, BorderDelay, ExtraVisuals, BorderParticles, Meadows)
};

// The same while the level is shown.
struct MetaIslandRuntimeAreaData {
    int AreaIndex = 0;
    engine::MaterialRef Material;  // "_Radius" 0 is charmed, 1 healed
    float BorderDelay = 0;
    std::vector<engine::Ref<engine::SpriteRenderer>>* ExtraVisuals = nullptr;  // these two are of its element
    std::vector<BorderParticlesGroup>* BorderParticles = nullptr;
};

}  // namespace game
