/*
 * Reports the inventory, the feeding progress and the buildings as one flat JSON object, in which
 * entity ids stand beside the fixed keys. A second key counts the animals that the feeding service
 * has as active.
 */
#include <map>

#include "features/animals/feeding/animal_feed_service.h"
#include "save/sections/animals_feed_data.h"
#include "save/sections/zoo_inventory_data.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

STATE_KEY("zoo", Lasting) {
    Json zoo = Json::Object();
    std::map<std::string, Json> buildings;  // a restart may list them in another order
    const ZooInventoryData& inventory = *run.Get<ZooInventoryDataProvider>().Data;
    zoo["stored"] = static_cast<int>(inventory.Items.size());
    zoo["slots"] = inventory.Capacity;
    zoo["fed"] = run.Get<AnimalsFeedDataProvider>().Data->RewardProgress;
    for (const EntityPtr& entity : run.Get<GameState>().Entities) {
        Json facts = Json::Object();
        // Tested before the building component, so an entity that has both is described as an
        // aviary and gets no "built".
        if (const auto* aviary = entity->Find<AviaryComponent>()) {
            facts["open"] = aviary->IsUnlocked;
            // The component counts levels from zero: its 0 is reported as 1.
            facts["level"] = aviary->Level + 1;
            facts["upgrading"] = aviary->IsUpgrading;
            facts["animals"] = aviary->EntityCount;
            facts["uses"] = aviary->AvailableUsesCount;
        } else if (const auto* building = entity->Find<BuildingComponent>()) {
            facts["built"] = building->IsBuilt;
        } else {
            continue;
        }
        buildings[entity->Id()] = facts;
    }
    // Entities with neither component were skipped above, so they have no key at all.
    for (const auto& [id, facts] : buildings) zoo[id] = facts;
    return zoo;
}

STATE_KEY("hungry", Passing) { return static_cast<int>(run.Get<AnimalFeedService>().ActiveAnimals.size()); }
