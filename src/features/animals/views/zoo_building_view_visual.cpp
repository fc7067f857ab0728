/*
 * Switches a zoo shop between its building site, its fence and the finished building. The timer
 * and IsBuilt say what is true, while UpgradeState says what has been shown. UpdateData starts the
 * effect when the timer runs and the closing animation when it is over, and OnSwapAnimation then
 * swaps the parts and returns to Normal.
 */
#include "features/animals/views/zoo_building_view_visual.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/hosts/entity_view_ui.h"

DEFINE_COMPONENT(game::ZooBuildingViewVisual)
CLIP_EVENTS(game::ZooBuildingViewVisual, OnSwapAnimation, PlayFence)

namespace game {

using namespace engine;

void ZooBuildingViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    const auto& timer = Entity().Get<IUpdatableEntity>();
    if (Entity().Get<BuildingComponent>().IsBuilt) return ShowParts(true, false);
    // Building hasn't started, so the parts and the Normal state are left as they are, and
    // UpdateData can show the start later.
    if (!timer.IsActive && !timer.IsFinished) return;
    ShowParts(false, true);
    UpgradeState = ZooBuildingVisualState::Upgrading;
    // A finished timer keeps the fence but gets no effect, since nothing is being built any more.
    if (timer.IsActive) upgradeFx->Play();
}

void ZooBuildingViewVisual::UpdateData() {
    using enum ZooBuildingVisualState;
    EntityViewVisual::UpdateData();
    const auto& timer = Entity().Get<IUpdatableEntity>();
    const bool isBuilt = Entity().Get<BuildingComponent>().IsBuilt;
    // Without animations the parts follow straight from the data, and UpgradeState isn't used. The
    // fence stands while the timer runs or waits to be collected.
    if (ignoreAnimations) return ShowParts(isBuilt, !isBuilt && (timer.IsActive || timer.IsFinished));

    if (UpgradeState == Normal && timer.IsActive) {
        upgradeFx->Play();
        fenceVisual->SetActive(true);
        UpgradeState = Upgrading;
        return ViewUI()->SetActive(true);
    }
    if (timer.IsActive) return;

    if (UpgradeState == Normal) {
        const bool stands = isBuilt || timer.IsFinished;
        MainRenderer->SetEnabled(stands);
        fenceVisual->SetActive(!stands);
    }
    upgradeFx->Stop();
    // A finished timer alone doesn't end the Upgrading state. The closing animation waits until
    // the timer is neither active nor finished.
    if (UpgradeState == Upgrading && !timer.IsFinished) {
        animator->SetTrigger("FinishUpgrade");
        UpgradeState = PostUpgrade;
    }
}

void ZooBuildingViewVisual::OnSwapAnimation() {
    if (UpgradeState == ZooBuildingVisualState::PostUpgrade) {
        ShowParts(true, false);
        // Normal must be set before UpdateData, or that call would not settle the building and
        // fence for the new state.
        UpgradeState = ZooBuildingVisualState::Normal;
        UpdateData();
    } else if (UpgradeState == ZooBuildingVisualState::PreUpgradeSwap) {
        UpgradeState = ZooBuildingVisualState::PreUpgradeFence;
    }
}

void ZooBuildingViewVisual::PlayFence() {
    fenceVisual->SetActive(true);
    fenceAnimator->PlayUpgrade();
}

void ZooBuildingViewVisual::OnFenceFinished() { upgradeFx->Play(); }

void ZooBuildingViewVisual::ShowParts(bool isBuilt, bool isFenced) {
    MainRenderer->SetEnabled(isBuilt);
    constructionVisual->SetActive(!isBuilt);
    fenceVisual->SetActive(isFenced);
}

}  // namespace game
