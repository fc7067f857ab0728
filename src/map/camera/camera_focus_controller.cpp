#include "map/camera/camera_focus_controller.h"

#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "map/camera/camera_border_processor.h"
#include "ui/windows/i_ui_manager.h"
#include "ui/windows/ui_input_blocker.h"

DEFINE_COMPONENT(game::CameraFocusController)

namespace game {

using namespace engine;

void CameraFocusController::Focus(Object* target, FocusOptions options) {
    if (!IsActive && !options.IgnoreActiveState) return;
    StopFocus();
    // First, because it may fail: the gestures must not stay blocked then.
    if (options.BlockUi) _uiBlocker = _uiManager->ShowInstanceAsync<UiInputBlocker>().Result();
    Begin(target, options.TargetZoom);
    _onComplete = std::move(options.OnComplete);
    _hitBorder = false;
    _mayBeBeyondBorder = true;

    Vector3 destination = (target ? *target : *_rootTransform).Position();
    Run(MoveTo(*_rootTransform, destination, _followDuration), [this] { Step(); }, [this] { Complete(); });
}

void CameraFocusController::StopFocus() {
    End();
    _onComplete = nullptr;
    if (auto blocker = std::exchange(_uiBlocker, nullptr)) blocker->Close();  // others share the window
}

bool CameraFocusController::ReachedFocusTarget() const {
    return !_target || (_hitBorder && IsStuck()) || IsTargetNear(_rootTransform->Position()) || IsOverdue();
}

void CameraFocusController::Step() {
    // From beyond the border, where a finger may have pulled the view, it comes back on its way.
    if (_mayBeBeyondBorder) {
        _mayBeBeyondBorder = _borderProcessor->CheckBorders(BorderCheckType::ReturnToSoft);
    } else {
        _hitBorder = _borderProcessor->CheckBorders(BorderCheckType::Soft);
    }
    if (ReachedFocusTarget()) return Complete();
    Advance();
}

void CameraFocusController::Complete() {
    // The flight is over before its caller hears of it, so that the caller may begin the next.
    std::function<void()> onComplete = std::move(_onComplete);
    StopFocus();
    if (onComplete) onComplete();
}

}  // namespace game
