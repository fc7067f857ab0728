#pragma once

#include <vector>

#include "engine/graphics/material_ref.h"
#include "engine/graphics/sorting_layer.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "features/buildings/characters/order_phase.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class Animator;
class SpriteRenderer;
}  // namespace engine

namespace game {

// The root of one look of a character. With its animator (animators/neighbour.xml), he blinks, works and sleeps.
class CharacterSkinController final : public engine::Component {
public:
    std::vector<engine::Ref<engine::SpriteRenderer>> Renderers;
    engine::Ref<engine::Animator> Animator;
    engine::MaterialRef NormalMaterial, LockedMaterial, GreyMaterial;
    RECORD_FROM(engine::Component, CharacterSkinController, Renderers, Animator, NormalMaterial, LockedMaterial,
                GreyMaterial)

    void SetLayer(engine::SortingLayer layer);
    // For Lighter, the present material stays.
    void SetMaterial(VisualState state);
    void SetPhase(OrderPhase phase);
};

}  // namespace game
