/*
 * Hides the optional body, plays the end particles and destroys the owner selfDestroyTime seconds
 * later, which leaves time for the burst.
 */
#include "ui/flights/objects/bursting_spline_object.h"

#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::BurstingSplineObject)
DEFINE_COMPONENT(game::BoosterSplineObject)
DEFINE_COMPONENT(game::FinishedQuestSplineObject)

namespace game {

void BurstingSplineObject::OnReach() {
    if (_body) _body->SetActive(false);
    endParticle->Play();
    Owner().DestroyAfter(selfDestroyTime);
}

}  // namespace game
