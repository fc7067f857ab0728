#include "support/game/board_stage.h"

#include <set>

#include "engine/device/reports.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "map/i_map.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "support/game/game_run.h"

using namespace engine;
using namespace game;

namespace {

void Destroy(GameRun& run, const EntityPtr& entity) {
    run.Get<IEntityProcessor>().Destroy(entity).WithView(InstantDestroyMethod{}).Destroy();
}

}  // namespace

EntityPtr PutEntity(GameRun& run, Vector2Int cell, std::string_view id) {
    RemoveEntity(run, cell);
    EntityPtr entity = run.Get<IEntityProcessor>()
                           .Create(id, cell.X, cell.Y)
                           .WithForcedMapPlacement()
                           .WithView(InstantSpawnMethod{})
                           .Build();
    run.Frames(1);
    return entity;
}

void RemoveEntity(GameRun& run, Vector2Int cell) {
    if (EntityPtr entity = run.Get<IMap>().GetEntityOnCell(cell)) Destroy(run, entity);
}

void ClearBoard(GameRun& run) {
    for (const EntityPtr& entity : Entities(run.Get<GameState>().Entities)) {
        if (entity->Availability() == ObjectAvailability::Available) Destroy(run, entity);
    }
    run.Frames(1);
}

void SetCurrency(GameRun& run, std::string_view id, int amount) {
    run.Get<IWallet>().SetCurrency(id, amount);
    run.Get<GameState>().IsDirty = true;
    run.Frames(1);
}

std::string EntityIdAt(GameRun& run, Vector2Int cell) {
    EntityPtr entity = run.Get<IMap>().GetEntityOnCell(cell);
    return entity ? entity->Id() : "none";
}

std::string DescribeBoard(GameRun& run) {
    std::set<std::string> lines;
    for (const EntityPtr& entity : run.Get<GameState>().Entities)
        lines.insert(Format("{0} {1}", *entity, entity->Availability()));
    return Join(lines, "\n");
}

std::vector<std::string> EventsOf(GameRun& run, std::string_view name) {
    std::vector<std::string> events;
    for (const RecordedReports::Report& report : run.Get<RecordedReports>().Sent) {
        if (report.Name == name) events.push_back(Json(report.Parameters).ToText());
    }
    return events;
}
