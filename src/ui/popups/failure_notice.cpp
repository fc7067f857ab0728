#include "ui/popups/failure_notice.h"

#include "engine/scene/define_component.h"
#include "simulation/systems/save_system.h"
#include "ui/hud/loading/failure_advice.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::FailureViewModel)

namespace game {

void FailureViewModel::Show(UIService& ui, std::string title, const std::exception_ptr& failure) {
    ui.ShowWindow<FailureViewModel>([title = std::move(title), advice = AdviceFor(failure)](FailureViewModel& window) {
        window.Title = title;
        window.Advice = advice;
    });
}

SaveFailureNotice::SaveFailureNotice(SaveSystem& saveSystem, UIService& ui) {
    saveSystem.SaveFailed.Add(
        *this, [&ui](const std::exception_ptr& failure) { FailureViewModel::Show(ui, "save_error", failure); });
}

}  // namespace game
