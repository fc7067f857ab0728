/*
 * Pairs a pooled copy with a reference to an animator or a particle system. Spawn returns the
 * concrete class, so the caller can reach the effect directly.
 */
#pragma once

#include "engine/animation/animator.h"
#include "engine/particles/particle_system.h"
#include "framework/pools/poolable_object.h"

namespace game {

class PoolableAnimator final : public Poolable<PoolableAnimator> {
public:
    engine::Ref<engine::Animator> Animator;

    RECORD_FROM(PoolableObject, PoolableAnimator, Animator)
};

class PoolableParticles final : public Poolable<PoolableParticles> {
public:
    engine::Ref<engine::ParticleSystem> Particles;

    RECORD_FROM(PoolableObject, PoolableParticles, Particles)
};

}  // namespace game
