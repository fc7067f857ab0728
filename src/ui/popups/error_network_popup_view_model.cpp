#include "ui/popups/error_network_popup_view_model.h"

#include "engine/scene/define_component.h"
#include "framework/application/application_utility.h"
#include "startup/network/initialization_service.h"
#include "ui/hud/loading/failure_advice.h"

DEFINE_COMPONENT(game::ErrorNetworkPopupViewModel)

namespace game {

void ErrorNetworkPopupViewModel::Construct(InitializationService& initialization) { _initialization = &initialization; }

// This may open before the start has loaded the texts.
void ErrorNetworkPopupViewModel::OnStarted() { EnsureTextsAreLoaded(); }

void ErrorNetworkPopupViewModel::RetryButtonClick() {
    // Closes first, because an attempt that fails at once opens this window again.
    Close();
    _initialization->TryReconnect();
}

void ErrorNetworkPopupViewModel::BackButtonClick() {
    _initialization->CancelDownload();
    Close();
}

void ErrorNetworkPopupViewModel::QuitButtonClick() { ApplicationUtility::Quit(); }

}  // namespace game
