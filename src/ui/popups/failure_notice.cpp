/*
 * Opens the same window for two kinds of failure. SaveFailureNotice reacts whenever SaveFailed is
 * raised, while ServerSaveNotice asks its service when the game is entered. Both pass a title key
 * and an advice text to FailureViewModel::Show.
 */
#include "ui/popups/failure_notice.h"

#include "engine/scene/define_component.h"
#include "engine/strings/text_key.h"
#include "simulation/systems/save_system.h"
#include "startup/application_entry.h"
#include "startup/network/save_versioning_service.h"
#include "ui/hud/loading/failure_advice.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::FailureViewModel)

namespace game {

using namespace engine;

void FailureViewModel::Show(UIService& ui, std::string title, std::string advice) {
    // The callback owns both strings, so they don't depend on the arguments of Show, which end
    // with the call.
    ui.ShowWindow<FailureViewModel>([title = std::move(title), advice = std::move(advice)](FailureViewModel& window) {
        window.Title = title;
        window.Advice = advice;
    });
}

SaveFailureNotice::SaveFailureNotice(SaveSystem& saveSystem, UIService& ui) {
    saveSystem.SaveFailed.Add(*this, [&ui](const std::exception_ptr& failure) {
        FailureViewModel::Show(ui, "save_error"_text, AdviceFor(failure));
    });
}

ServerSaveNotice::ServerSaveNotice(ApplicationEntry& entry, const SaveVersioningService& saves, UIService& ui) {
    entry.InGame.Add(*this, [&saves, &ui] {
        if (saves.GoesOnWithoutServersSave()) FailureViewModel::Show(ui, "load_error"_text, AdviceOnServersSave());
    });
}

}  // namespace game
