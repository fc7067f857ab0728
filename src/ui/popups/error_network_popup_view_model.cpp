#include "ui/popups/error_network_popup_view_model.h"

#include "engine/scene/define_component.h"
#include "framework/application/application_utility.h"
#include "startup/network/initialization_service.h"
#include "ui/localization/i_localization_manager.h"

DEFINE_COMPONENT(game::ErrorNetworkPopupViewModel)

namespace game {

void ErrorNetworkPopupViewModel::Construct(InitializationService& initialization, ILocalizationManager& localization) {
    _initialization = &initialization;
    _localization = &localization;
}

// Start-up hasn't come to the texts yet; this loads them.
void ErrorNetworkPopupViewModel::OnStarted() { _localization->SetLocale(_localization->Locale()); }

void ErrorNetworkPopupViewModel::RetryButtonClick() {
    // First: an attempt that fails at once opens this window again.
    Close();
    _initialization->TryReconnect();
}

void ErrorNetworkPopupViewModel::BackButtonClick() {
    _initialization->CancelDownload();
    Close();
}

void ErrorNetworkPopupViewModel::QuitButtonClick() { ApplicationUtility::Quit(); }

}  // namespace game
