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

// The objects in the level's template that belong to one area of the park, or to the tree's ground.
struct TwistedIslandAreaElement {
    int AreaIndex = 0;
    engine::Ref<engine::SpriteRenderer> CoverSprite;
    float BorderDelay = 1.6f;
    std::vector<engine::Ref<engine::SpriteRenderer>> ExtraVisuals;  // they change together with the cover
    std::vector<BorderParticlesGroup> BorderParticles;
    std::vector<engine::Ref<BloomingMeadow>> Meadows;  // they grow behind the edge of the light
    RECORD(TwistedIslandAreaElement, AreaIndex, CoverSprite, BorderDelay, ExtraVisuals, BorderParticles, Meadows)
};

// The same for a level that is shown.
struct MetaIslandRuntimeAreaData {
    int AreaIndex = 0;
    engine::MaterialRef Material;  // its "_Radius" is 0 while the area is charmed, and 1 when it is healed
    float BorderDelay = 0;
    // these two point into the area's element
    std::vector<engine::Ref<engine::SpriteRenderer>>* ExtraVisuals = nullptr;
    std::vector<BorderParticlesGroup>* BorderParticles = nullptr;
};

}  // namespace game
