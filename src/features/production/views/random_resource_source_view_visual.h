/*
 * Declares a totem's view: the overrides follow the entity's state, and the Play methods let other
 * code start single animations.
 */
#pragma once

#include "engine/graphics/material_ref.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class Animator;
}

namespace game {

class BounceEffectController;
class MaterialAnimator;

// A totem.
class RandomResourceSourceViewVisual final : public EntityViewVisual {
public:
    // The type is qualified because the member bears the same name, which would otherwise change
    // its meaning within the class.
    engine::Ref<game::BounceEffectController> BounceEffectController;  // may be absent
    engine::Ref<game::MaterialAnimator> MaterialAnimator;
    engine::Ref<engine::Animator> Animator;
    engine::Ref<engine::SortingGroup> SecondarySortingGroup;
    engine::MaterialRef OverrideMaterial;  // in place of the default one; may be absent
    RECORD_FROM(EntityViewVisual, RandomResourceSourceViewVisual, BounceEffectController, MaterialAnimator, Animator,
                SecondarySortingGroup, OverrideMaterial)

    void Init(GameEntityView& view) override;
    void UpdateData() override;
    void SetFront(bool isFront) override;
    using EntityViewVisual::SetMaterial;
    // Without the using declaration above, this override would hide the base overload that takes a
    // material.
    void SetMaterial(engine::SpriteRenderer& renderer) override;

    void PlayBounce();
    void PlayDestroy();
    void PlayUpgrade();

private:
    // Stays None until Init reads the entity's state.
    ProducingState _previousState = ProducingState::None;
};

}  // namespace game
