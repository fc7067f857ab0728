/*
 * Starts one of two animations by trigger and counts the events at their ends. With the default
 * AnimationsCount of 2, the first event leaves the counter at 1 and the second destroys the owning
 * object.
 */
#include "board/removing/ui/removing_mode_cell_highlight_view.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::RemovingModeCellHighlightView)
CLIP_EVENTS(game::RemovingModeCellHighlightView, AnimationFinishedHandler)

namespace game {

void RemovingModeCellHighlightView::Init(bool isRemoving) { Animator->SetTrigger(isRemoving ? "Remove" : "NonRemove"); }

void RemovingModeCellHighlightView::AnimationFinishedHandler() {
    if (++_animationsCounter >= AnimationsCount) Owner().Destroy();
}

}  // namespace game
