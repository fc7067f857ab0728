#pragma once

#include "ui/view_models/view_model_behaviour.h"

namespace game {

// Can lock a window's close button, which binds to CanClose.
class WindowCloseButtonDisabler : public ViewModelBehaviour {
public:
    engine::Property<bool> CanClose{this};

    void SetInteractable(bool state) { CanClose.SetAndNotify(state); }
    // Only 1 unlocks it.
    void SetInteractableInt(int state) { SetInteractable(state == 1); }

    BOUND(CanClose, SetInteractable, SetInteractableInt)
    RECORD_FROM(ViewModelBehaviour, WindowCloseButtonDisabler, _disableOnEnable, _enableOnEnable)

private:
    void OnEnabled() override;

    bool _disableOnEnable = false;
    bool _enableOnEnable = false;
};

}  // namespace game
