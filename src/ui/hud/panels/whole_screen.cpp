/*
 * Hands out one shared hold on the screen. The first Take blocks the input and hides the HUD,
 * later ones get the same hold, and the release of the last copy undoes it all through Free.
 */
#include "ui/hud/panels/whole_screen.h"

#include <utility>

#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "ui/hud/panels/game_ui_animation_controller.h"
#include "ui/windows/i_ui_manager.h"
#include "ui/windows/ui_input_blocker.h"

namespace game {

using namespace engine;

WholeScreen::WholeScreen(CameraRoot& camera, GameUIAnimationController& hud, IUiManager& windows)
    : _camera(camera), _hud(hud), _windows(windows) {}

WholeScreen::Hold WholeScreen::Take() {
    if (Hold held = _hold.lock()) return held;
    _inputBlocker = _windows.ShowInstanceAsync<UiInputBlocker>().Result();
    _camera->InputProcessor->AddBlocker(this);
    _hud->HideAll();
    // Not null, because the next caller checks the pointer to see whether the screen is taken.
    Hold hold(this, [self = Ref(this)](void*) {
        // A hold can outlive this object, so the deleter goes through a reference that it can
        // check.
        if (self) self->Free();
    });
    // Only a weak pointer is kept, or the screen would never become free.
    _hold = hold;
    return hold;
}

void WholeScreen::Free() {
    if (_inputBlocker) _inputBlocker->Close();
    if (_camera && _camera->InputProcessor) _camera->InputProcessor->RemoveBlocker(this);
    if (_hud) _hud->ShowAll();
}

}  // namespace game
