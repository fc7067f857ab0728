#include "features/buildings/characters/ui/character_windows.h"

#include "controllers/i_entity_controller.h"
#include "features/buildings/characters/ui/orders/character_orders_popup_view_model.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"
#include "ui/hud/experience/character_explored_popup_view_model.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

CharacterWindows::CharacterWindows(IEntityController& entities, UIService& ui, IEventRouter& events)
    : _entities(entities), _ui(ui) {
    events.Get<CharacterExploredEvent>()
        .Subscribe([this](const EntityPtr& character) { OnCharacterExplored(character).Forget(); })
        .AddTo(_subscriptions);
}

void CharacterWindows::OpenOrders(EntityPtr character) {
    _ui.ShowWindow<CharacterOrdersPopupViewModel>([character](auto& window) { window.Init(character); });
}

Task<> CharacterWindows::OnCharacterExplored(EntityPtr character) {
    co_await _entities.CollectCharacterExploredRewards(character->X(), character->Y());
    _ui.ShowWindow<CharacterExploredPopupViewModel>([character](auto& window) { window.Init(*character); },
                                                    Constants::UI::kOpening);
}

}  // namespace game
