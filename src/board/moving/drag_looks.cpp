/*
 * Small helpers that switch a view's picture, the marks on its cells and its effects together.
 * Visual and BackView are checked before use, but Effects is not, so each view passed to SetLifted
 * needs one.
 */
#include "board/moving/drag_looks.h"

#include "engine/scene/object.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_back_container_view.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

void SetLifted(GameEntityView& view, bool isLifted) {
    if (view.Visual) view.Visual->SetFront(isLifted);
    if (view.BackView) view.BackView->SetFront(isLifted);
    view.Effects->SetEffect(ViewEffect::Move, isLifted);
}

void SetVisualState(GameEntityView& view, VisualState state) {
    if (!view.Visual) return;
    // Both states get the same value, so the look doesn't depend on which of them applies.
    // UpdateData comes after, to draw the new values.
    view.Visual->ActiveVisualState = view.Visual->DisabledVisualState = state;
    view.Visual->UpdateData();
}

void PlayOnMarks(GameEntityView& view, std::string_view look) {
    if (view.BackView) view.BackView->PlayAnimation(look);
}

void ShowMarks(GameEntityView& view, std::string_view look) {
    if (view.BackView) view.BackView->SetActiveState(true);
    PlayOnMarks(view, look);
}

void RestInGroup(GameEntityView& view) {
    if (view.Visual) view.Visual->Owner().SetLocalPosition({});
    // An obstructed member keeps its marks and their animation, though its picture has already
    // been put back in place.
    if (!view.BackView || view.Entity->Availability() == ObjectAvailability::Obstructed) return;
    view.BackView->PlayAnimation(DragLook::kIdle);
    view.BackView->SetActiveState(false);
}

}  // namespace game
