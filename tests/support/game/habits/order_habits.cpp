/*
 * Habits for products on the board and for the neighbours' orders. Each one walks through the
 * candidates, acts on the first that qualifies and returns true, so a call makes one move at most.
 * False means that nothing qualified and the board was left alone.
 */
#include "features/buildings/characters/control/character_orders_amount_control_service.h"
#include "features/buildings/characters/order_phase.h"
#include "map/i_entity_map.h"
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
        // The result of this press is ignored: the neighbour has been tapped already, so the call
        // counts as a move either way.
        player.Press({"Buttons/Make"});
        return true;
    }
    return false;
}

// A neighbour whose bubble hides an item is asked to step aside.
HABIT(Unblock, "neighbour aside") {
    if (!player.HasJustMissed) return false;
    auto& map = player.Run.Get<IEntityMap>();
    auto hidesItem = [&map](Vector2Int cell) {
        // For a neighbour at (5, 5), these are the cells (7, 3), (7, 4) and (6, 3).
        return map.GetEntityOnCell(cell + Vector2Int{2, -2}) || map.GetEntityOnCell(cell + Vector2Int{2, -1}) ||
               map.GetEntityOnCell(cell + Vector2Int{1, -2});
    };
    for (const EntityPtr& neighbour : CharactersOf(player.Run.Get<GameState>())) {
        if (!hidesItem(neighbour->Position())) continue;
        for (Vector2Int cell : map.GetEmptyPositions(neighbour->Position(), {1, 1}, {}, 0)) {
            // The new cell must hide nothing either, or the drag would only move the problem. If
            // no empty cell qualifies, the next neighbour is tried.
            if (!hidesItem(cell)) return player.Drag(neighbour->Position(), cell), true;
        }
    }
    return false;
}
