/*
 * Opens the exchange window on a tap and, once the awaited window is there, calls its Init to fill
 * it.
 */
#include "features/animals/ui/hud/aviary_exchange_animals_button_view_model.h"

#include "engine/scene/define_component.h"
#include "features/animals/ui/exchange/aviary_exchange_animal_popup_view_model.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::AviaryExchangeAnimalsButtonViewModel)

namespace game {

using namespace engine;

Task<> AviaryExchangeAnimalsButtonViewModel::ExchangeAnimalsButtonClick() {
    auto window = co_await _uiManager->ShowInstanceAsync<AviaryExchangeAnimalPopupViewModel>();
    window->Init();
}

}  // namespace game
