/*
 * Declares visuals that override nothing, so they start and refresh just as EntityViewVisual does;
 * the booster only adds a recorded dictionary of particles.
 */
#pragma once

#include "simulation/effects/effect_dictionaries.h"
#include "simulation/views/entity_view_visual.h"

// Visuals without any special behaviour.
namespace game {

class BoosterViewVisual final : public EntityViewVisual {
public:
    ParticlesDictionary Particles;
    RECORD_FROM(EntityViewVisual, BoosterViewVisual, Particles)
};

class UniversalMergeEntityViewVisual final : public EntityViewVisual {
    RECORD_FROM(EntityViewVisual, UniversalMergeEntityViewVisual)
};

}  // namespace game
