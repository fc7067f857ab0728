/*
 * Restarts the dimming's opening animation, even in the middle of a close, and sets the sorting
 * order of its canvas.
 */
#include "ui/layers/window_background_view_model.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"

DEFINE_COMPONENT(game::WindowBackgroundViewModel)

namespace game {

void WindowBackgroundViewModel::Init() {
    CancelClose();
    // A trigger still pending from a close could otherwise play after Open.
    Animator().ResetTriggers();
    Animator().SetTrigger("Open");
}

void WindowBackgroundViewModel::SetOrder(int order) { _mainCanvas->SortingOrder = order; }

}  // namespace game
