/*
 * Opens a window with advice whenever the save system reports a failure.
 */
#include "ui/popups/save_failure_notice.h"

#include "engine/scene/define_component.h"
#include "simulation/systems/save_system.h"
#include "ui/hud/loading/failure_advice.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::SaveFailedViewModel)

namespace game {

SaveFailureNotice::SaveFailureNotice(SaveSystem& saveSystem, UIService& ui) {
    saveSystem.SaveFailed.Add(*this, [&ui](const std::exception_ptr& failure) {
        // The advice is worked out now and kept in the callback, so filling the window doesn't
        // need the exception.
        ui.ShowWindow<SaveFailedViewModel>(
            [advice = AdviceFor(failure)](SaveFailedViewModel& window) { window.Advice = advice; });
    });
}

}  // namespace game
