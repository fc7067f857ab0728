/*
 * Shows the state of the removing mode on its buttons, and passes clicks on to the controller.
 * Construct has to run before OnStarted, which subscribes to the events. ShowMode and
 * ShowWhatIsLeft then copy the state into the bound values after each change.
 */
#include "board/removing/ui/removing_mode_button_view_model.h"

#include "board/removing/i_removing_mode_controller.h"
#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/strings/text_key.h"
#include "engine/ui/pointers.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"

DEFINE_COMPONENT(game::RemovingModeButtonViewModel)

namespace game {

using namespace engine;

void RemovingModeButtonViewModel::Construct(CameraRoot& camera, IEventRouter& events, IRemovingModeController& mode) {
    _camera = &camera;
    _events = &events;
    _mode = &mode;
}

void RemovingModeButtonViewModel::OnStarted() {
    _mode->EntityRemoved.Add(*this, [this] { ShowWhatIsLeft(); });
    _mode->ModeLeft.Add(*this, [this] { ShowMode(false); });
    // Loading a level has ended the mode itself.
    _events->Get<LevelLoadedEvent>().Subscribe([this] { ShowMode(false); }).AddTo(_subscriptions);
}

void RemovingModeButtonViewModel::RemovingModeButtonClick() {
    // Ignored while the camera is blocked, as it is during a drag.
    if (_camera->InputProcessor->IsBlocked()) return;
    engine::Pointers::Current().Taps.TurnPage();
    // ModeLeft updates the display when the mode ends. There is no such event for its start, so
    // ShowMode is called directly below.
    if (*IsInRemovingMode) return _mode->DisableRemovingMode();
    _mode->EnableRemovingMode();
    ShowMode(true);
}

void RemovingModeButtonViewModel::CancelRemoveButtonClick() {
    _mode->CancelRemove();
    // Bringing an item back raises no event, so the display is refreshed here.
    ShowWhatIsLeft();
}

void RemovingModeButtonViewModel::ShowMode(bool isOn) {
    IsInRemovingMode = isOn;
    ShowWhatIsLeft();
    _closeButtonAnimator->SetBool("IsShown", isOn);
}

void RemovingModeButtonViewModel::ShowWhatIsLeft() {
    IsCancelAllowed = _mode->IsCancelAllowed();
    Hint = _mode->CanRemoveAnything() ? "removing_hint"_text : "removing_nothing"_text;
}

}  // namespace game
