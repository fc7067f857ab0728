/*
 * Declares a view model that offers the HUD three observable values and two click handlers through
 * BOUND. Its collaborators come in through Construct instead of a constructor, so the object
 * exists for a while without them.
 */
#pragma once

#include <string>

#include "framework/disposables/disposable_collection.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

class CameraRoot;
class IEventRouter;
class IRemovingModeController;

// The broom on the HUD, and the button that brings a removed item back.
class RemovingModeButtonViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsInRemovingMode{this};
    engine::Property<bool> IsCancelAllowed{this};
    engine::Property<std::string> Hint{this};  // a text's key

    // Takes references, so each collaborator must exist by then. The class has only raw pointers
    // for them, null by default, so it doesn't own them and they must outlive its use of them.
    void Construct(CameraRoot& camera, IEventRouter& events, IRemovingModeController& mode);
    void RemovingModeButtonClick();
    void CancelRemoveButtonClick();

    BOUND(IsInRemovingMode, IsCancelAllowed, Hint, RemovingModeButtonClick, CancelRemoveButtonClick)

private:
    void OnStarted() override;
    void ShowMode(bool isOn);
    void ShowWhatIsLeft();

    engine::Ref<engine::Animator> _closeButtonAnimator;
    RECORD_FROM(ViewModelBehaviour, RemovingModeButtonViewModel, _closeButtonAnimator)

private:
    CameraRoot* _camera = nullptr;
    IEventRouter* _events = nullptr;
    IRemovingModeController* _mode = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
