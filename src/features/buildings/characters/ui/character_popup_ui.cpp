#include "features/buildings/characters/ui/character_popup_ui.h"

#include "controllers/i_entity_controller.h"
#include "engine/strings/text_key.h"
#include "features/buildings/characters/control/character_orders_amount_control_service.h"
#include "features/buildings/characters/order_phase.h"
#include "features/buildings/characters/ui/character_windows.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

void CharacterPopupUI::OnShow(const EntityPtr& character) {
    const OrderPhase phase = PhaseOf(*character);
    if (phase == OrderPhase::Ready) return HideAfter(&IEntityController::FinishCharacterProducing);
    if (phase == OrderPhase::Resting) {
        _toasts.Tell({"toast__neighbourRestsBubble"_text});
    } else if (_amountControl.CanMakeOrder(*character)) {
        _windows.OpenOrders(character);
    } else {
        _toasts.Tell({"orders_waiting"_text});
    }
    Hide();
}

}  // namespace game
