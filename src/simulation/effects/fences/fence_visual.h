#pragma once

#include "engine/scene/component.h"

namespace engine {
class Animator;
}

namespace game {

class FenceAnimator;

enum class FenceVisualState { Normal, PreUpgradeSwap, PreUpgradeFence, Upgrading, PostUpgrade };
ENUM_NAMES(FenceVisualState, Normal, PreUpgradeSwap, PreUpgradeFence, Upgrading, PostUpgrade)

// Shows a building's fence from the beginning of an upgrade to its end.
class FenceVisual final : public engine::Component {
public:
    engine::Ref<engine::Object> FenceRoot;
    engine::Ref<engine::Animator> MainAnimator;
    engine::Ref<game::FenceAnimator> FenceAnimator;
    FenceVisualState UpgradeState = FenceVisualState::Normal;
    RECORD_FROM(engine::Component, FenceVisual, FenceRoot, MainAnimator, FenceAnimator, UpgradeState)

    void UpdateData();
    // Called by the building's animation when its look may change.
    void OnSwapAnimation();
};

}  // namespace game
