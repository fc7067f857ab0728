#include "support/game/board_stage.h"

#include "engine/device/reports.h"
#include "map/areas/area.h"
#include "map/i_map.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/rewards/reward_object.h"
#include "support/game/game_run.h"

using namespace engine;
using namespace game;

namespace {

void Count(Json& counts, std::string_view name, int amount = 1) {
    Json& count = counts[name];
    count = (count.IsNull() ? 0 : count.AsInteger()) + amount;
}

void Destroy(GameRun& run, const EntityPtr& entity) {
    run.Get<IEntityProcessor>().Destroy(entity).WithView(InstantDestroyMethod{}).Destroy();
    run.Get<GameState>().IsDirty = true;
}

}  // namespace

EntityPtr PutEntity(GameRun& run, Vector2Int cell, std::string_view id) {
    RemoveEntity(run, cell);
    run.Get<GameState>().IsDirty = true;
    EntityPtr entity = run.Get<IEntityProcessor>().Create(id, cell.X, cell.Y).WithView(InstantSpawnMethod{}).Build();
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

std::vector<std::string> EventsOf(GameRun& run, std::string_view name) {
    std::vector<std::string> events;
    for (const RecordedReports::Report& report : run.Get<RecordedReports>().Sent) {
        if (report.Name == name) events.push_back(Json(report.Parameters).ToText());
    }
    return events;
}

Json StateOf(GameRun& run) {
    const GameState& game = run.Get<GameState>();
    const IWallet& wallet = run.Get<IWallet>();
    const MapLevelData& progress = *run.Get<MapLevelDataProvider>().Data;

    Json state =
        Json::Object{{"wallet", Json::Object()},      {"energy", wallet.GetCurrencyAmount(Constants::kEnergyId)},
                     {"level", progress.Level},       {"experience", progress.Experience},
                     {"areas", Json::List()},         {"entities", Json::List()},
                     {"rewardObjects", Json::List()}, {"count", Json::Object()},
                     {"events", Json::Object()}};
    for (const ResourceConfig* currency : run.Get<IConfigManager>().Get<ResourceConfig>()) {
        if (wallet.HasCurrency(currency->Id)) state["wallet"][currency->Id] = wallet.GetCurrencyAmount(currency->Id);
    }
    for (const auto& area : game.Areas) {
        state["areas"].AsList().push_back(
            Json::Object{{"index", area->Index}, {"revealed", area->IsRevealed()}, {"unlocked", area->IsUnlocked()}});
    }
    for (const EntityPtr& entity : game.Entities) {
        state["entities"].AsList().push_back(Json::Object{{"id", entity->Id()},
                                                          {"x", entity->X()},
                                                          {"y", entity->Y()},
                                                          {"index", entity->Index},
                                                          {"active", entity->IsActive}});
        Count(state["count"], entity->Id());
    }
    for (const auto& object : game.RewardObjects) {
        Json rewards = Json::Object();
        for (const RewardEntry& reward : object->Rewards) Count(rewards, reward.ResourceID, reward.Amount);
        state["rewardObjects"].AsList().push_back(
            Json::Object{{"x", object->Position().X}, {"y", object->Position().Y}, {"rewards", rewards}});
    }
    for (const RecordedReports::Report& report : run.Get<RecordedReports>().Sent) Count(state["events"], report.Name);
    return state;
}
