#include "map/camera/camera_focus_controller.h"

#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "map/camera/camera_border_processor.h"
#include "tutorial/i_tutorial_helper.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/sequence/player_pace.h"
#include "ui/windows/i_ui_manager.h"
#include "ui/windows/ui_input_blocker.h"

DEFINE_COMPONENT(game::CameraFocusController)

namespace game {

using namespace engine;

void CameraFocusController::Focus(Object* target, FocusOptions options) {
    if (!IsActive && !options.IgnoreActiveState) return;
    StopFocus();
    _outOfSight = nullptr;  // whoever calls the camera now wants to show something, which is more important
    // This comes first because it may fail: the gestures must not stay blocked then.
    if (options.BlockUi) _uiBlocker = _uiManager->ShowInstanceAsync<UiInputBlocker>().Result();
    Begin(target, options.TargetZoom);
    _onComplete = std::move(options.OnComplete);
    _yieldsToTouch = options.YieldsToTouch;
    _hitBorder = false;
    _mayBeBeyondBorder = true;

    Vector3 destination = (target ? *target : *_rootTransform).Position();
    Run(MoveTo(*_rootTransform, destination, _followDuration), [this] { Step(); }, [this] { Complete(); });
}

void CameraFocusController::FocusWhenIdle(Object& target, std::function<void()> onceInSight,
                                          std::function<bool()> isWorthIt) {
    if (!ReachedFocusTarget()) return;
    _outOfSight = target;
    _onceInSight = std::move(onceInSight);
    _isWorthIt = std::move(isWorthIt);
}

void CameraFocusController::OnUpdate() {
    if (_yieldsToTouch && Input::Current().SecondsAtRest() == 0) StopFocus();
    if (!_outOfSight || _player->Now() < Pace::Pauses) return;
    const Ref<Object> target = std::exchange(_outOfSight, nullptr);
    const bool isReading = _windows->OpenWindows() > 0 || _player->HasPanelOpen();
    if ((*_hands)->IsPointing() || isReading || (_isWorthIt && !_isWorthIt())) return;
    std::function<void()> onceInSight = std::move(_onceInSight);
    if (IsInSight(*target)) return onceInSight ? onceInSight() : void();
    Focus(target.Get(), {.YieldsToTouch = true, .OnComplete = std::move(onceInSight)});
}

void CameraFocusController::StopFocus() {
    End();
    _yieldsToTouch = false;
    _onComplete = nullptr;
    // other objects use the same blocker window
    if (auto blocker = std::exchange(_uiBlocker, nullptr)) blocker->Close();
}

bool CameraFocusController::ReachedFocusTarget() const {
    return !_target || (_hitBorder && IsStuck()) || IsTargetNear(_rootTransform->Position()) || IsOverdue();
}

bool CameraFocusController::IsInSight(const Object& place) const {
    constexpr Rect kSight{0.05f, 0.12f, 0.9f, 0.78f};
    return kSight.Contains(Camera::Main()->WorldToViewport(place.Position()));
}

void CameraFocusController::Step() {
    // A drag may have moved the view beyond the border. Then it returns on its way to the target.
    if (_mayBeBeyondBorder) {
        _mayBeBeyondBorder = _borderProcessor->CheckBorders(BorderCheckType::ReturnToSoft);
    } else {
        _hitBorder = _borderProcessor->CheckBorders(BorderCheckType::Soft);
    }
    if (ReachedFocusTarget()) return Complete();
    Advance();
}

void CameraFocusController::Complete() {
    // The flight ends before the callback, so that the callback can start another one.
    std::function<void()> onComplete = std::move(_onComplete);
    StopFocus();
    if (onComplete) onComplete();
}

}  // namespace game
