/*
 * Starts the effects of an animated template when its clips call for them by key. Find, in the
 * base class, turns the key into a name through the preprocessor and logs one that isn't listed.
 * Particles and objects of the template are switched on in place, while animators are spawned from
 * a pool.
 */
#include "simulation/effects/animation_particle_trigger.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/log/log.h"
#include "engine/motion/sequence.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::AnimationParticleTrigger)
CLIP_EVENTS(game::AnimationParticleTrigger, PlayParticles, Play, TriggerAnimator, EnableObject)

namespace game {

using namespace engine;

void AnimationParticleTrigger::PlayParticles() {
    if (!SingleParticles) return LogError("Please attach particles on " + Owner().Name);
    SingleParticles->Play();
}

void AnimationParticleTrigger::Play(std::string_view key) {
    const auto* particles = Find(Particles, Kind::Particles, key);
    if (!particles) return;
    ShowForAWhile((*particles)->Owner());
    (*particles)->Play();
}

void AnimationParticleTrigger::TriggerAnimator(std::string_view key) {
    const auto* source = Find(PoolableAnimators, Kind::Animation, key);
    if (!source) return;
    PoolableObject& burst = SpawnAnimator(*source);
    if (!IsLooped) DespawnLater(burst);
}

void AnimationParticleTrigger::EnableObject(std::string_view key) {
    if (const auto* object = Find(Objects, Kind::Object, key)) ShowForAWhile(**object);
}

void AnimationParticleTrigger::ShowForAWhile(Object& effect) const {
    effect.SetActive(true);
    // The callback holds only a reference to the effect, so the timer is bound to the effect and
    // not to this component.
    if (!IsLooped) After(kSelfDisableTime, [&effect] { effect.SetActive(false); }).BoundTo(effect);
}

}  // namespace game
