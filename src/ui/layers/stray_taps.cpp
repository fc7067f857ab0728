/*
 * Turns a window's input off and starts a timer that turns it on again.
 */
#include "ui/layers/stray_taps.h"

#include "engine/motion/sequence.h"
#include "engine/ui/canvas_group.h"

namespace game {

void IgnoreStrayTaps(engine::CanvasGroup& window, float seconds) {
    // A window that is already locked is left alone, so the timer can't lift a lock that something
    // else set.
    if (!window.Interactable) return;
    window.Interactable = false;
    engine::After(seconds, [&window] { window.Interactable = true; }).BoundTo(window);
}

}  // namespace game
