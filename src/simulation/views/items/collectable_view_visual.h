#pragma once

#include <string>

#include "simulation/views/entity_view_visual.h"

namespace engine {
class Animator;
}

namespace game {

// An item that becomes currency when it is tapped.
class CollectableViewVisual : public EntityViewVisual {
public:
    bool HasIdleAnimation = false;  // it shimmers while it lies on the board
    RECORD_FROM(EntityViewVisual, CollectableViewVisual, HasIdleAnimation)

    void UpdateData() override;
    const engine::MaterialRef& DefaultMaterial() const override;
};

class AutoCollectableViewVisual final : public CollectableViewVisual {
    RECORD_FROM(CollectableViewVisual, AutoCollectableViewVisual)
};

class GoodsViewVisual final : public CollectableViewVisual {
    RECORD_FROM(CollectableViewVisual, GoodsViewVisual)
};

// A sorting tool.
class AuxiliaryToolViewVisual final : public CollectableViewVisual {
public:
    engine::Ref<engine::Animator> Animator;
    std::string AttractionAnimation = "Attract";  // the state that the trigger starts
    RECORD_FROM(CollectableViewVisual, AuxiliaryToolViewVisual, Animator, AttractionAnimation)

    void PlayAttractAnimation();
    // In seconds.
    float AttractionAnimationDuration() const;
};

}  // namespace game
