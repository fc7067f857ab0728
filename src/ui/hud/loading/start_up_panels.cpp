/*
 * Lets the error panel quit the application, and the wrong-version panel open the application's
 * page in the store.
 */
#include "ui/hud/loading/start_up_panels.h"

#include "engine/device/device.h"
#include "engine/device/shell.h"
#include "engine/scene/define_component.h"
#include "ui/hud/loading/failure_advice.h"

DEFINE_COMPONENT(game::ErrorPanelViewModel)
DEFINE_COMPONENT(game::WrongVersionPanelViewModel)

namespace game {

void ErrorPanelViewModel::QuitGame() { engine::Device::Current().Quit(); }

void WrongVersionPanelViewModel::OnStarted() { EnsureTextsAreLoaded(); }

void WrongVersionPanelViewModel::OpenMarket() {
    // A link that can't be opened sets HasNoStore, and a later success clears it again.
    HasNoStore = !_shell->OpenLink("market://details?id=" + std::string(engine::Device::kApplicationIdentifier));
}

}  // namespace game
