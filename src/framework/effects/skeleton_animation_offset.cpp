/*
 * Advances the skeleton by a random amount between 0 and maxLength on enabling; skeletonGraphic
 * must be set by then.
 */
#include "framework/effects/skeleton_animation_offset.h"

#include "engine/random/random.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::SkeletonAnimationOffset)

namespace game {

void SkeletonAnimationOffset::OnEnabled() {
    skeletonGraphic->Advance(engine::Random::Shared().Between(0.0f, maxLength));
}

}  // namespace game
