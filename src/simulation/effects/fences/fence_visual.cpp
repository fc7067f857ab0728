/*
 * Shows, raises and hides the fence as UpgradeState moves on. These methods never leave Normal or
 * Upgrading by themselves: that is up to the code that sets the public UpgradeState.
 */
#include "simulation/effects/fences/fence_visual.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/scene/define_component.h"
#include "simulation/effects/fences/fence_animator.h"

DEFINE_COMPONENT(game::FenceVisual)
CLIP_EVENTS(game::FenceVisual, OnSwapAnimation)

namespace game {

void FenceVisual::UpdateData() {
    if (UpgradeState == FenceVisualState::Normal) {
        FenceRoot->SetActive(false);
    } else if (UpgradeState == FenceVisualState::PreUpgradeFence) {
        FenceRoot->SetActive(true);
        FenceAnimator->PlayUpgrade();
        // Moves on at once, so that another UpdateData doesn't start the animation again.
        UpgradeState = FenceVisualState::Upgrading;
    }
}

void FenceVisual::OnSwapAnimation() {
    if (UpgradeState == FenceVisualState::PostUpgrade) {
        UpgradeState = FenceVisualState::Normal;
        UpdateData();
    } else if (UpgradeState == FenceVisualState::PreUpgradeSwap) {
        // Only the state changes here; the fence appears at the next UpdateData.
        UpgradeState = FenceVisualState::PreUpgradeFence;
    }
}

}  // namespace game
