/*
 * Spawns short effects by key from a pool, starts them and hands them to DespawnLater, which gives
 * them back after 3 seconds. An unknown key has already been logged by Find when it returns null,
 * so nothing more is done for it.
 */
#include "simulation/effects/animation_poolable_triggers.h"

#include "engine/animation/clip_events.h"
#include "engine/scene/define_component.h"
#include "framework/pools/poolable_effects.h"

DEFINE_COMPONENT(game::AnimationPoolableAnimatorTrigger)
DEFINE_COMPONENT(game::AnimationPoolableParticleTrigger)
CLIP_EVENTS(game::AnimationPoolableAnimatorTrigger, TriggerPoolableAnimator)
CLIP_EVENTS(game::AnimationPoolableParticleTrigger, PlayPoolableParticles)

namespace game {

void AnimationPoolableAnimatorTrigger::TriggerPoolableAnimator(std::string_view key) {
    if (const auto* source = Find(Animators, Kind::Animation, key)) DespawnLater(SpawnAnimator(*source));
}

void AnimationPoolableParticleTrigger::PlayPoolableParticles(std::string_view key) {
    const auto* source = Find(Particles, Kind::Particles, key);
    if (!source) return;
    // ObjectParent must be set by now, because it is dereferenced as the parent of the new burst.
    PoolableParticles& burst = PoolableParticles::Spawn(**source, *ObjectParent);
    burst.Particles->Play();
    DespawnLater(burst);
}

}  // namespace game
