/*
 * Reports what happens to items on the board and to the generators, boosters and modes around
 * them. Lists of entities are first grouped by id, then each group goes through the handler for a
 * single id to SendItemFlow, where the sign of the value tells created items from removed ones.
 * The remaining methods each fill the parameters of one event and hand them to Send.
 */
#include <algorithm>

#include "engine/json/json.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/game/analytics_ids.h"
#include "services/analytics/game/analytics_values.h"
#include "simulation/entities/game_entity.h"

using namespace engine;

namespace game {

// Two groups give two calls, whatever the number of entities. A group counts as active only if all
// its entities are active.
void AnalyticsService::EntitiesCreatedHandler(const Entities& entities, Text action, Text source) {
    for (const analytics::Group& group : analytics::Grouped(entities)) {
        EntitiesCreatedHandler(group.First->Id(), group.Count, group.AreAllActive, action, source);
    }
}

void AnalyticsService::EntitiesCreatedHandler(Text entityId, int amount, bool isActive, Text action, Text source) {
    // An empty action turns off both the item flow and the generator parts for this creation. The
    // handler for removed entities has no such rule.
    if (action.empty()) return;
    SendItemFlow(entityId, amount, action, isActive, source);
    std::optional<AnalyticsIds::GeneratorPart> part = _ids->GeneratorPartOf(entityId);
    // The item flow carries the whole amount in one event, but parts are sent one by one: an
    // amount of 3 gives one item_flow with value 3 and three generator_parts. Nothing is sent here
    // if the id isn't a generator part.
    for (int i = 0; part && i < amount; ++i) {
        Send("generator_parts", {{"generator_type", ToText(part->ChainType)},
                                 {"generator_id", _ids->PreprocessEntityID(entityId)},
                                 {"part_lvl", part->Level},
                                 {"source", action}});
    }
}

void AnalyticsService::EntitiesRemovedHandler(const Entities& entities, Text action) {
    for (const analytics::Group& group : analytics::Grouped(entities)) {
        EntitiesRemovedHandler(group.First->Id(), group.Count, group.AreAllActive, action);
    }
}

void AnalyticsService::EntitiesRemovedHandler(Text entityId, int amount, bool isActive, Text action) {
    // The amount is negated because removed items leave the board: 2 removed entities give the
    // value -2. For an opened collection the entity itself is the source, so its id ends up in
    // box_name.
    SendItemFlow(entityId, -amount, action, isActive, action == "open_collection" ? entityId : "");
}

void AnalyticsService::SendItemFlow(Text itemId, int value, Text action, bool isActivated, Text source) {
    if (itemId.empty()) return LogError(Format("Trying to send null/empty item in ItemFlow {0}", action));
    // There may be no level data, and the event is then still sent with an empty location.
    const MapLevelData* level = _mapLevelDataProvider.Data.Get();
    Send("item_flow", {{"chain_name", _ids->ChainNameOf(itemId)},
                       {"item_id", _ids->PreprocessEntityID(itemId)},
                       {"is_activated", isActivated ? 1 : 0},
                       {"action", action},
                       {"value", value},
                       {"location", level ? level->LevelId : ""},
                       {"box_name", source}});
}

void AnalyticsService::SendItemChain(Text itemId, const EntityChainConfig& chain) {
    auto found = std::ranges::find(chain.Entities, itemId);
    // The level counts from 1, so the third entity of the chain has index 2 and level 3. An item
    // that isn't in the chain gets level 0, which no real member can have.
    Parameters parameters{{"chain_name", chain.Id},
                          {"item_id", itemId},
                          {"item_lvl", found == chain.Entities.end() ? 0 : found - chain.Entities.begin() + 1},
                          {"chain_max_lvl", chain.Entities.size()}};
    // This has to come before Send, which takes over the parameters by move.
    AddGenerators(parameters);
    Send("item_chain", std::move(parameters));
}

void AnalyticsService::SendCrystalUse(Text itemId) { Send("crystal_use", {{"item_id", itemId}}); }

void AnalyticsService::SendRemovingMode(bool isOn, int removedCount) {
    Parameters parameters{{"action", isOn ? "on" : "off"}};
    // The count is known only when the mode ends, so the "on" event leaves out the key instead of
    // sending 0.
    if (!isOn) parameters["deleted_objects"] = removedCount;
    Send("delete_mode", std::move(parameters));
}

void AnalyticsService::SendBoosterEvent(Text boosterId, Text category, Text itemId, Text action, Text boosterType) {
    Send("booster", {{"booster_id", boosterId},
                     {"category", category},
                     {"item_id", itemId},
                     {"action", action},
                     {"booster_type", boosterType}});
}

void AnalyticsService::SendGeneratorUse(const GeneratorUse& use) {
    // GetActualEnergyValue is given spent energy as a negative number, as in SendEnergyCurrency,
    // so the cost is negated on the way in and again on the way out. The tool ids and amounts are
    // two separate lists that match by position, so both must have the same order.
    Send("generator_used", {{"generator_id", _ids->PreprocessEntityID(use.GeneratorId)},
                            {"generator_type", use.GeneratorType},
                            {"territory_id", use.AreaId},
                            {"charges", use.Charges},
                            {"charges_cnt", use.UsedCharge},
                            {"energy_cost", -GetActualEnergyValue(-use.EnergyCost)},
                            {"tools_recharge", analytics::Listed(use.ToolIds)},
                            {"tools_cost", analytics::Listed(use.ToolAmounts)},
                            {"time_cost", use.TimeCost},
                            {"use_type", use.UseType},
                            {"workers_used", use.WorkersUsed},
                            {"workers_used_cnt", use.WorkersCount},
                            {"time_left", static_cast<int64_t>(use.TimeLeft)}});
}

void AnalyticsService::SendMapMigration(Text entityId, Vector2Int cell, Text migrationType, Text strategy,
                                        Text message) {
    // The cell is sent as one text, so X 3 and Y 7 give "3:7".
    Send("map_migration", {{"entity", entityId},
                           {"position", Format("{0}:{1}", cell.X, cell.Y)},
                           {"migration_type", migrationType},
                           {"strategy", strategy},
                           {"message", message}});
}

}  // namespace game
