/*
 * Plays the fence animation and reports its end to the building's visual. PlayUpgrade starts it,
 * the clip calls OnFenceCallback, and the subclass chooses which IFencedVisual method to call on
 * Building().
 */
#include "simulation/effects/fences/fence_animator.h"

#include <stdexcept>

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::FenceAnimator)
DEFINE_COMPONENT(game::BuildingFenceAnimator)
DEFINE_COMPONENT(game::AviaryFenceAnimator)
DEFINE_COMPONENT(game::AviaryRepairFenceAnimator)
CLIP_EVENTS(game::FenceAnimator, OnFenceCallback)

namespace game {

using namespace engine;

void FenceAnimator::PlayUpgrade() {
    Animator->Play("Fence_upgrade");
    // An update of zero length puts the new state into effect now, not at the animator's next
    // update.
    Animator->Update(0);
}

IFencedVisual& FenceAnimator::Building() const {
    if (auto* building = Visual->Get<IFencedVisual>()) return *building;
    throw std::logic_error(Owner().Path() + ": Visual must name the visual of a building with a fence");
}

void AviaryFenceAnimator::SetFront(bool isFront, FunctionRef<void(SpriteRenderer&, bool)> setLayer) const {
    // The caller decides what a layer is; this only applies its function to each sprite.
    for (const auto& sprite : Sprites) setLayer(*sprite, isFront);
}

}  // namespace game
