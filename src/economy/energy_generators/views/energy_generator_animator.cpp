/*
 * Turns what happens to a generator into animator triggers and particles. A filling is only
 * flagged and plays in OnLateUpdate, while collecting and destruction act within their own call.
 * During a delivery the time left decides whether the platform's animator runs.
 */
#include "economy/energy_generators/views/energy_generator_animator.h"

#include <utility>

#include "engine/animation/animator.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"

DEFINE_COMPONENT(game::EnergyGeneratorAnimator)

namespace game {

using namespace engine;

void EnergyGeneratorAnimator::Init(MapLevelType levelType) {
    _skeletonGraphic->SetSkin(levelType == MapLevelType::LiveOpsIsland ? "energy" : "coffee");
    _skeletonGraphic->SetToSetupPose();
}

void EnergyGeneratorAnimator::OnLateUpdate() {
    if (!std::exchange(_awaitingAnimStart, false)) return;
    _mainAnimator->SetTrigger("GeneratorFilled");
    _filledParticles->Play();
}

void EnergyGeneratorAnimator::OnEnergyCollected() {
    _mainAnimator->SetTrigger("EnergyCollected");
    _filledParticles->Stop();
}

void EnergyGeneratorAnimator::OnGeneratorDestroying() {
    _mainAnimator->SetTrigger("Destroying");
    _platformAnimator->SetTrigger("Destroying");
    _filledParticles->Stop();
    _destroyParticles->Play();
}

// Until the courier is almost there, the platform stays in the first pose of its animation.
void EnergyGeneratorAnimator::OnDistanceChanged(float timeToDestination) {
    bool isNear = timeToDestination < _timePlatformAnimationTrigger;
    // The enabled flag serves as the last decision, so calls on the same side of the limit do
    // nothing. With a limit of 2, a time of 2.0 is still far and 1.9 is near.
    if (isNear == _platformAnimator->IsEnabled()) return;
    _platformAnimator->SetTrigger("Spawn");
    if (!isNear) _platformAnimator->Update(0);
    _platformAnimator->SetEnabled(isNear);
}

}  // namespace game
