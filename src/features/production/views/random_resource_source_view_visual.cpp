/*
 * Shows a totem and plays its upgrade animation when production goes from InProgress back to Idle.
 * Init records the entity's state, and each UpdateData compares against the one before. Where the
 * look is normal, an optional material replaces the one that the base class chose.
 */
#include "features/production/views/random_resource_source_view_visual.h"

#include "engine/animation/animator.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "simulation/effects/material_animators.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "ui/effects/bounce_effect_controller.h"

DEFINE_COMPONENT(game::RandomResourceSourceViewVisual)

namespace game {

void RandomResourceSourceViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    MaterialAnimator->View = view;
    // Gives the first comparison after Init a real starting state, so a totem shown in
    // mid-production still plays its upgrade.
    _previousState = Entity().Get<IProducingComponent>().State;
}

void RandomResourceSourceViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    const ProducingState state = Entity().Get<IProducingComponent>().State;
    const ProducingState before = std::exchange(_previousState, state);
    // Needs the direct step between two updates: InProgress, then Ready, then Idle plays nothing.
    if (before == ProducingState::InProgress && state == ProducingState::Idle) PlayUpgrade();
}

void RandomResourceSourceViewVisual::SetFront(bool isFront) {
    EntityViewVisual::SetFront(isFront);
    SetLayer(SecondarySortingGroup, isFront);
}

void RandomResourceSourceViewVisual::SetMaterial(engine::SpriteRenderer& renderer) {
    EntityViewVisual::SetMaterial(renderer);
    // If one of the three conditions fails, the base class's material stays, so an unavailable or
    // inactive totem keeps its own look.
    const bool looksNormal = Entity().IsAvailable() && Entity().IsActive && ActiveVisualState == VisualState::Normal;
    if (OverrideMaterial && looksNormal) SetMaterial(*MainRenderer, OverrideMaterial);
}

void RandomResourceSourceViewVisual::PlayBounce() {
    if (BounceEffectController) BounceEffectController->PlayTime(0, 1);
}

void RandomResourceSourceViewVisual::PlayDestroy() { Animator->Play("Totem_break"); }

void RandomResourceSourceViewVisual::PlayUpgrade() { Animator->Play("totem_upgrade_fx"); }

}  // namespace game
