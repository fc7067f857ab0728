/*
 * Starts a tab's effects: a click fires an animator trigger, and the bounce is a particle system
 * that plays.
 */
#include "ui/widgets/tab_animator.h"

#include "engine/animation/animator.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::TabAnimator)

namespace game {

void TabAnimator::Click() { _animator->SetTrigger("Click"); }

void TabAnimator::PlayBounceAnimation() { _bounceParticle->Play(); }

}  // namespace game
