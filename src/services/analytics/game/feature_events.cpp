/*
 * Reports what the player does with orders, production, buildings, decorations, animals, gifts and
 * areas. Each method turns its arguments into the parameters of one event and passes them on at
 * once, without keeping any state here. Lists become joined texts through the helpers for
 * analytics values, mostly as one text of ids and one of amounts. Orders also read the player data
 * and the facts about the loaded map, so their event shows the state at the moment of the call.
 */
#include "engine/json/json.h"
#include "save/config/world/player_configs.h"
#include "save/sections/player_data.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/game/analytics_values.h"
#include "services/analytics/game/i_analytics_facts.h"

namespace game {

using namespace analytics;

namespace {

// The order types have separate counters in the player data. A type that isn't named here gives 0
// and isn't treated as an error.
int CompletedOrders(const PlayerData& player, std::string_view orderType) {
    if (orderType == "recipe") return player.CharacterOrdersCompletedCount;
    if (orderType == "progression") return player.ProgressiveQuestsCompletedCount;
    return orderType == "ship" ? player.ShipsCompletedCount : 0;
}

// There is no default case, so a compiler can warn when a new tag has no name yet. A value outside
// the listed tags leaves the switch and gives "unknown".
const char* CategoryOf(DecorationTag tag) {
    switch (tag) {
        case DecorationTag::Main: return "main";
        case DecorationTag::Zoo: return "zoo";
        case DecorationTag::Character: return "characters";
    }
    return "unknown";
}

}  // namespace

void AnalyticsService::SendOrders(Text orderType, Text action, Ids goalIds, Amounts goalAmounts, Ids rewardIds,
                                  Amounts rewardAmounts, Text questId, Text questType) {
    // Each list is fetched once and kept, because its ids and amounts are written separately below
    // and must come from the same state. Without a loaded map the base class of the facts gives
    // empty lists.
    RewardEntries ingredients = Facts().HeldIngredients(), goods = Facts().HeldGoods(), tools = Facts().HeldTools();
    // The player data must be loaded, since it is dereferenced for every order type, even one
    // whose count is 0. Goals and rewards come as separate lists of ids and amounts, which aren't
    // cut to the same length here, so the caller must keep them in step.
    Send("order_action", {{"order_cnt", CompletedOrders(*_playerDataProvider.Data, orderType)},
                          {"order_number", questId},
                          {"order_type", orderType},
                          {"progression_order_type", questType},
                          {"action", action},
                          {"goal", Listed(goalIds)},
                          {"goals_cnt", Listed(goalAmounts)},
                          {"reward", Listed(rewardIds)},
                          {"reward_cnt", Listed(rewardAmounts)},
                          {"ingredients", ListedIds(ingredients)},
                          {"ingredients_cnt", ListedAmounts(ingredients)},
                          {"goods", ListedIds(goods)},
                          {"goods_cnt", ListedAmounts(goods)},
                          {"tools", ListedIds(tools)},
                          {"tools_cnt", ListedAmounts(tools)}});
}

void AnalyticsService::SendManufacturingEvent(Text action, Text houseId, Text goodsId, int seconds, Ids ingredientIds,
                                              Amounts ingredientAmounts, int boxCount, int freeBoxCount,
                                              Rewards rewards) {
    // Ingredients are split into ids and amounts, while rewards are written as pairs in one text.
    // Rewards of 2 milk and 1 egg give "milk:2/egg:1", but the same ingredients give "milk/egg"
    // and "2/1".
    Send("manufacturing_action", {{"action", action},
                                  {"house_id", houseId},
                                  {"goods_id", goodsId},
                                  {"manufacturing_time", seconds},
                                  {"ingredients", Listed(ingredientIds)},
                                  {"ingredients_cnt", Listed(ingredientAmounts)},
                                  {"boxes_cnt", boxCount},
                                  {"available_boxes_cnt", freeBoxCount},
                                  {"rewards", Paired(rewards)}});
}

void AnalyticsService::SendBuildingBuilt(Text entityId, Text entityType) {
    // This is the one event in this group that goes through SendAtOnce instead of Send.
    SendAtOnce("structure_create", {{"structure_name", entityId}, {"structure_type", entityType}});
}

void AnalyticsService::SendBuildingUpgrade(Text entityId, Text upgradeType, int level, Ids priceIds,
                                           Amounts priceAmounts) {
    // The price lists match by position: the second amount belongs to the second id.
    Send("upgrade", {{"structure_name", entityId},
                     {"upgrade_type", upgradeType},
                     {"price_upgrade", Listed(priceIds)},
                     {"price_upgrade_cnt", Listed(priceAmounts)},
                     {"upgrade_level", level}});
}

void AnalyticsService::SendDecorationAction(Text action, DecorationTag tag, std::optional<Text> itemId) {
    // Without an item the key stays in the event with a default Json value, so that it differs
    // from an item whose id is an empty text.
    Send("customize",
         {{"action", action}, {"category", CategoryOf(tag)}, {"item_id", itemId ? *itemId : engine::Json()}});
}

void AnalyticsService::SendExchangeAnimalEvent(Text givenAnimalId, Text receivedCollectionId) {
    Send("animal_change", {{"animal_to_change", givenAnimalId}, {"animal_to_get", receivedCollectionId}});
}

void AnalyticsService::SendTotemActionEvent(Text action, Rewards items, Date launchDate) {
    // Only the day of the launch is sent, so two launches on the same day can't be told apart by
    // this value.
    Send("totem_action", {{"action", action}, {"items", Paired(items)}, {"start_date", Day(launchDate)}});
}

void AnalyticsService::SendFloatingGift(bool hasAppeared, bool isAd, Text rewardId, Text chainId) {
    // Both flags become words: an ad gift that the player taps is sent as "click" with type
    // "ad_airplane".
    Send("airplane", {{"action", hasAppeared ? "appeared" : "click"},
                      {"item_id", rewardId},
                      {"item_category", chainId},
                      {"type", isAd ? "ad_airplane" : "common_airplane"}});
}

void AnalyticsService::SendMapAction(Text action, Text currentLevelId, Text destinationLevelId) {
    Send("map_action", {{"action", action}, {"source", currentLevelId}, {"destination", destinationLevelId}});
}

void AnalyticsService::SendAreaUnlock(Text areaId, Text levelId, int wandPrice, int hardPrice, Ids resourceIds,
                                      Amounts resourceAmounts, int cellCount) {
    // The wand and hard prices are plain numbers with their own keys, while the price in other
    // resources is a pair of lists that match by position.
    Parameters parameters{{"territory_id", areaId},
                          {"location", levelId},
                          {"price_wand", wandPrice},
                          {"price_hard", hardPrice},
                          {"price_tools", Listed(resourceIds)},
                          {"price_tools_cnt", Listed(resourceAmounts)},
                          {"cells_cnt", cellCount}};
    // The parameters are a named variable so that this call can extend them before they are moved
    // into Send.
    AddGenerators(parameters);
    Send("open_territory", std::move(parameters));
}

}  // namespace game
