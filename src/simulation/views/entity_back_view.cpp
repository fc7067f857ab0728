#include "simulation/views/entity_back_view.h"

#include "engine/animation/animator.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::EntityBackView)

namespace game {

using engine::SortingLayer;

void EntityBackView::SetActiveState(bool isActive) { Owner().SetActive(isActive); }

void EntityBackView::SetFront(bool isFront) {
    SetActiveState(isFront);
    for (const auto& renderer : Renderers) {
        renderer->Layer = isFront ? SortingLayer::SelectedEntityBack : SortingLayer::EntityBackdrop;
    }
}

void EntityBackView::PlayAnimation(std::string_view key) {
    SetActiveState(key != "Idle");
    // A hidden animator would remember all triggers, and play them when it is shown again. Only the last one is needed.
    Animator->ResetTriggers();
    Animator->SetTrigger(key);
}

}  // namespace game
