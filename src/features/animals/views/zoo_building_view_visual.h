/*
 * Declares the view of a zoo shop, which is driven by UpdateData, by its fence and by animation
 * events. UpgradeState carries the progress between those calls.
 */
#pragma once

#include "engine/scene/ref.h"
#include "simulation/effects/fences/fence_animator.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class Animator;
class Object;
class ParticleSystem;
}  // namespace engine

namespace game {

class FenceAnimator;
class GameEntityView;

enum class ZooBuildingVisualState { Normal, PreUpgradeSwap, PreUpgradeFence, Upgrading, PostUpgrade };

// A shop of the zoo: first a building site, then the building.
class ZooBuildingViewVisual final : public EntityViewVisual, public IFencedVisual {
public:
    // The site and the fence are switched separately, because a site can stand with or without its
    // fence.
    engine::Ref<engine::Object> constructionVisual, fenceVisual;
    engine::Ref<engine::Animator> animator;
    engine::Ref<FenceAnimator> fenceAnimator;
    engine::Ref<engine::ParticleSystem> upgradeFx;
    // When set, UpdateData shows the end result at once and starts no animation or effect.
    bool ignoreAnimations = false;

    RECORD_FROM(EntityViewVisual, ZooBuildingViewVisual, constructionVisual, fenceVisual, animator, fenceAnimator,
                upgradeFx, ignoreAnimations)

    ZooBuildingVisualState UpgradeState = ZooBuildingVisualState::Normal;

    void Init(GameEntityView& view) override;
    void UpdateData() override;
    void OnFenceFinished() override;

    // For animations.
    void OnSwapAnimation();
    void PlayFence();

private:
    // The site is shown exactly when the building isn't, so these two can't be on together after
    // this call.
    void ShowParts(bool isBuilt, bool isFenced);
};

}  // namespace game
