/*
 * Defines the components for the two classes of the header.
 */
#include "framework/pools/poolable_effects.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::PoolableAnimator)
DEFINE_COMPONENT(game::PoolableParticles)
