#include "features/buildings/characters/control/character_orders_amount_control_service.h"
#include "features/buildings/characters/order_phase.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

HABIT(Claim, "products") {
    for (const EntityPtr& entity : player.Usable()) {
        if (entity->Type == EntityType::AutoCollectable) return player.Tap(*entity), true;
    }
    return false;
}

HABIT(Goal, "order") {
    GameRun& game = player.Run;
    for (const EntityPtr& neighbour : CharactersOf(game.Get<GameState>())) {
        if (PhaseOf(*neighbour) != OrderPhase::PreOrder) continue;
        if (!game.Get<ICharacterOrdersAmountControlService>().CanMakeOrder(*neighbour)) continue;
        if (!HoldsIngredients(game.Get<IWallet>(), *OrderOf(*neighbour, game.Get<IConfigManager>()))) continue;
        player.Tap(*neighbour);
        player.Press({"Buttons/Make"});
        return true;
    }
    return false;
}
