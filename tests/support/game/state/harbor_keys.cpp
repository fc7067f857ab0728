/*
 * Describes the harbour to tests in one object: the number of completed voyages, whether the
 * building is opened, and one entry for each ship under its id. The figures come from the saved
 * player data, the entities and the harbour service.
 */
#include "features/harbor/harbor_service.h"
#include "save/sections/player_data.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

STATE_KEY("harbor", Lasting) {
    // Indexed by the ship's state, so the order must match the enum.
    constexpr const char* kStates[] = {"closed", "loading", "away", "back", "finished"};
    Json harbor = Json::Object{{"voyages", run.Get<PlayerDataProvider>().Data->ShipsCompletedCount}};
    for (const EntityPtr& entity : run.Get<GameState>().Entities) {
        // Without a harbour among the entities, "opened" is absent rather than false.
        if (const auto* building = entity->Find<HarborComponent>()) harbor["opened"] = building->IsOpened;
    }
    for (const ShipPtr& ship : run.Get<HarborService>().Ships()) {
        // Loaded is a sum and rewards is a number of entries: slots holding 2 and 3 give 5, while
        // reward amounts of 5, 0 and 3 give 2.
        int loaded = 0, rewards = 0;
        for (const ShipCargoData& slot : ship->Cargo) loaded += slot.Count;
        for (const RewardEntry& reward : ship->Rewards) rewards += reward.Amount > 0;
        harbor[ship->ID] = Json::Object{{"state", kStates[static_cast<int>(ship->State)]},
                                        {"slots", CountOpenedSlots(ship->Cargo)},
                                        {"loaded", loaded},
                                        {"rewards", rewards}};
    }
    return harbor;
}
