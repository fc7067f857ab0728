/*
 * Runs the loading window from opening to closing. Init resets it for a new travel, OnUpdate moves
 * the bar and looks for the destination's picture, and Close plays the closing animation before
 * the window really goes.
 */
#include "map/travel/ui/loading_popup_view_model.h"

#include "engine/animation/animator.h"
#include "engine/loop/frame_loop.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "map/levels/map_level_service.h"
#include "save/config/world/map_configs.h"
#include "ui/hud/loading/failure_advice.h"

DEFINE_COMPONENT(game::LoadingPopupViewModel)

namespace game {

void LoadingPopupViewModel::Construct(engine::Optional<CameraRoot> camera, engine::Optional<MapLevelService> levels) {
    _camera = camera ? &*camera : nullptr;
    _levels = levels;
}

void LoadingPopupViewModel::Init() {
    if (_camera) _camera->InputProcessor->SetBlockStatus(true);
    // A delayed close left from the previous travel would otherwise shut the reopened window.
    _leave.Kill();
    Owner().Get<engine::Animator>()->SetTrigger("Open");
    _showTime = 0;
    Progress = 0;
    Percents = 0;
    HasFailed = false;
    HasDestination = false;
    // Remembered so that ShowDestination can tell when the level has changed.
    _levelBefore = _levels ? _levels->GetLevelConfig() : nullptr;
    _shouldClose = false;
}

void LoadingPopupViewModel::ShowFailure(const std::exception_ptr& failure) {
    HasFailed = true;
    Advice = AdviceFor(failure);
    ErrorText = MessageOf(failure);
}

void LoadingPopupViewModel::Close() {
    // OnUpdate may call this again while the animation plays; a second pass would trigger it anew
    // and restart the delay.
    if (_leave.IsActive()) return;
    Owner().Get<engine::Animator>()->SetTrigger("Close");
    _leave = engine::After(_leaveTime, [this] { UiWindowBase::Close(); }).BoundTo(*this);
    if (_camera) _camera->InputProcessor->SetBlockStatus(false);
}

void LoadingPopupViewModel::OnUpdate() {
    float delta = engine::FrameLoop::Current().Clock().Delta;
    Progress = std::min(Progress + _progressBarFillSpeed * delta, 1.0f);
    Percents = static_cast<int>(Progress * 100);
    _showTime += delta;
    if (!*HasDestination) ShowDestination();
    // At a speed of 1 and a minimum of 1 second, a map loaded after 0.4 seconds still keeps the
    // window for about a second.
    if (_showTime >= _minShowTime && _shouldClose && Progress >= 1) Close();
}

void LoadingPopupViewModel::ShowDestination() {
    const MapLevelConfig* level = _levels ? _levels->GetLevelConfig() : nullptr;
    // HasDestination stays false here, so the next update tries again.
    if (!level || level == _levelBefore || level->IconPath.empty()) return;
    DestinationIcon = level->IconPath;
    HasDestination = true;
}

}  // namespace game
