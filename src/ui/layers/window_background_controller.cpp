/*
 * Registers a window with the shared background service while it is open, and fades the window
 * when another one covers it. OnStarted makes the first registration and OnEnabled the later ones.
 * The window leaves at BeforeClose or when it is disabled, whichever comes first. The service
 * answers through SetCovered.
 */
#include "ui/layers/window_background_controller.h"

#include <utility>

#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_group.h"
#include "ui/layers/stray_taps.h"
#include "ui/layers/ui_background_service.h"
#include "ui/windows/animated_window_base.h"

DEFINE_COMPONENT(game::WindowBackgroundController)

namespace game {

using namespace engine;

void WindowBackgroundController::SetState(bool isActive) {
    if (BackgroundObject) BackgroundObject->Alpha = isActive ? 1 : 0;
}

void WindowBackgroundController::SetCovered(bool isCovered) {
    constexpr float kFadeSeconds = 0.14f;
    // Without _whole there is nothing to fade, and IsCovered stays false. An unchanged state must
    // not restart the fade, since the service repeats it at each reordering.
    if (!_whole || std::exchange(_isCovered, isCovered) == isCovered) return;
    // Stops a fade in the other direction, which would otherwise work on the same alpha.
    _fade.Kill();
    _fade = FadeTo(*_whole, isCovered ? 0.f : 1.f, kFadeSeconds);
    // The window has just come back into view, so a tap may have been meant for the one above it.
    if (!isCovered) IgnoreStrayTaps(*_whole, 0.3f);
}

void WindowBackgroundController::OnWindowOpen() {
    if (_backgroundService) _backgroundService->OnWindowOpen(*this);
}

void WindowBackgroundController::OnWindowClose() {
    if (_backgroundService) _backgroundService->OnWindowClose(*this);
}

void WindowBackgroundController::OnStarted() {
    // The window's own dimming shows only when there is no shared service, so the two never add
    // up.
    SetState(!_backgroundService);
    // Until this is set, OnEnabled does nothing, so the window isn't registered twice at its
    // start.
    _active = true;
    if (!Window) Window = Owner().Get<AnimatedWindowBase>();
    if (Window) Window->BeforeClose.Add(*this, [this](AnimatedWindowBase&) { OnWindowClose(); });
    OnWindowOpen();
}

void WindowBackgroundController::OnEnabled() {
    if (_active) OnWindowOpen();
}

void WindowBackgroundController::OnDisabled() {
    OnWindowClose();
    // It may have been closed while another window covered it. It must be visible when it opens again.
    _fade.Kill();
    // Reset directly and not through SetCovered, which would start a new fade and block taps for a
    // moment.
    _isCovered = false;
    if (_whole) _whole->Alpha = 1;
}

}  // namespace game
