/*
 * Reports the production line of each house that the manufacturing service knows, keyed by the
 * entity's id: its slots, the goods at each stage, and its level and progress.
 */
#include "features/manufacturing/manufacturing_service.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

STATE_KEY("lines", Lasting) {
    Json lines = Json::Object();
    for (const EntityPtr& house : run.Get<ManufacturingService>().Houses()) {
        const auto& line = house->Get<ManufacturingComponent>();
        // Queued, finished and unlocked goods are given as numbers, and only the one in progress
        // by name. An empty name is written as "nothing", so a test can tell an idle line by a
        // plain word.
        lines[house->Id()] = Json::Object{{"slots", line.ProductionSlotCount},
                                          {"making", line.GoodsInProgress.empty() ? "nothing" : line.GoodsInProgress},
                                          {"queued", static_cast<int>(line.QueuedGoods.size())},
                                          {"finished", static_cast<int>(line.CompletedGoods.size())},
                                          {"recipes", static_cast<int>(line.UnlockedGoods.size())},
                                          {"level", line.CurrentLevel},
                                          {"progress", line.CurrentProgress}};
    }
    return lines;
}
