/*
 * Reports changes of currencies and tools. The SendCurrency overloads take ids with amounts,
 * reward entries or a single currency, and the first two end in the third, except that tools are
 * gathered into one tools_currency event. The overload for one currency gives the amount its sign
 * and picks the event by the currency id. Most currencies then share the parameters built in
 * SendCurrencyEvent and differ only in the event name and in how the item id or value is prepared.
 */
#include "engine/json/json.h"
#include "save/constants.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/game/analytics_ids.h"
#include "services/analytics/game/analytics_values.h"

namespace game {

// The amount is expected without a sign, as IsAdded decides it: 50 spent becomes -50. A currency
// that matches no branch sends nothing.
void AnalyticsService::SendCurrency(Text currencyId, int amount, const CurrencyEventData& data) {
    int value = data.IsAdded ? amount : -amount;
    if (currencyId == Constants::kSoftCurrencyId) {
        SendSoftCurrency(data.ItemId, value, data.Action, data.Source);
    } else if (currencyId == Constants::kHardCurrencyId) {
        SendHardCurrency(data.ItemId, value, data.Action, data.Source);
    } else if (currencyId == Constants::kWandsId) {
        // Energy that is taken back must be tested before plain energy, which has the same id. It
        // is sent under the same event name, but its value skips GetActualEnergyValue.
        SendWandsCurrency(data.ItemId, value, data.Action, data.Source);
    } else if (currencyId == Constants::kEnergyId && data.IsTakenBack) {
        SendCurrencyEvent("energy", data.ItemId, value, data.Action, data.Source);
    } else if (currencyId == Constants::kEnergyId) {
        SendEnergyCurrency(data.ItemId, value, data.Action, data.Source);
    } else if (currencyId == Constants::kZooCurrency) {
        SendZooCurrency(data.ItemId, value, data.Action, data.Source);
    } else if (currencyId == Constants::kLiveOpsIslandEnergyId) {
        SendIslandEnergyEvent(data.Action, data.ItemId, value);
    } else if (currencyId == Constants::kHealingItemsCurrency) {
        // This currency is reported as an item on the board, with its own id as the item. The
        // ItemId of the data isn't sent.
        SendItemFlow(currencyId, value, data.Action, true, data.Source);
    } else if (currencyId == Constants::kSmallSortAuxiliaryToolKey && value > 0) {
        // Only gains are reported from here, so a negative or zero value falls through without an
        // event.
        SendHelpItemEvent("small_magnet", value, "get", "", 0);
    } else if (currencyId == Constants::kBigSortAuxiliaryToolKey && value > 0) {
        SendHelpItemEvent("big_magnet", value, "get", "", 0);
    }
}

void AnalyticsService::SendCurrency(Rewards entries, const CurrencyEventData& data) {
    RewardEntries tools;
    for (const RewardEntry& entry : entries) {
        // Tools wait until the loop is over, so they are sent after the other currencies, whatever
        // their place in the list. Two currencies and three tools give two calls for the
        // currencies and one event for the tools.
        if (_ids->IsTool(entry.ResourceID)) {
            tools.push_back(entry);
        } else {
            SendCurrency(entry.ResourceID, entry.Amount, data);
        }
    }
    if (!tools.empty()) SendToolsCurrency(tools, data);
}

void AnalyticsService::SendSoftCurrency(Text itemId, int value, Text category, Text screen) {
    SendCurrencyEvent("soft_currency", _ids->PreprocessEntityID(itemId), value, category, screen);
}

void AnalyticsService::SendHardCurrency(Text itemId, int value, Text category, Text screen) {
    SendCurrencyEvent("hard_currency", _ids->PreprocessEntityID(itemId), value, category, screen);
}

void AnalyticsService::SendWandsCurrency(Text itemId, int value, Text category, Text screen) {
    SendCurrencyEvent("wand_currency", _ids->PreprocessEntityID(itemId), value, category, screen);
}

void AnalyticsService::SendEnergyCurrency(Text itemId, int value, Text category, Text screen) {
    // The value already has its sign here, so spent energy reaches GetActualEnergyValue as a
    // negative number. The item id goes out as it is, while soft, hard and wand currency pass
    // theirs through PreprocessEntityID.
    SendCurrencyEvent("energy", itemId, GetActualEnergyValue(value), category, screen);
}

void AnalyticsService::SendZooCurrency(Text itemId, int value, Text category, Text screen) {
    SendCurrencyEvent("zoo_currency", itemId, value, category, screen);
}

void AnalyticsService::SendCurrencyEvent(std::string name, Text itemId, int value, Text category, Text screen) {
    Send(std::move(name), {{"category", category}, {"item_id", itemId}, {"screen", screen}, {"value", value}});
}

void AnalyticsService::SendIslandEnergyEvent(Text category, Text itemId, int value) {
    Send("island_energy", {{"category", category}, {"item_id", itemId}, {"value", value}});
}

void AnalyticsService::SendToolsCurrency(Rewards entries, const CurrencyEventData& data) {
    // The signed copy lets ids and amounts be written from the same list, so they match by
    // position. Spending 3 wood and 1 stone gives "wood/stone" and "-3/-1".
    RewardEntries tools;
    for (const RewardEntry& tool : entries)
        tools.emplace_back(tool.ResourceID, data.IsAdded ? tool.Amount : -tool.Amount);
    Send("tools_currency", {{"tool", analytics::ListedIds(tools)},
                            {"category", data.Action},
                            {"item_id", data.ItemId},
                            {"screen", data.Source},
                            {"value", analytics::ListedAmounts(tools)}});
}

void AnalyticsService::SendCurrency(Ids ids, Amounts amounts, const CurrencyEventData& data) {
    SendCurrency(CombineResources(ids, amounts), data);
}

void AnalyticsService::SendHelpItemEvent(Text helpItemId, int value, Text result, Text targetItemId, int resultAmount) {
    Send("help_item", {{"help_item_id", helpItemId},
                       {"value", value},
                       {"result", result},
                       {"target_item_id", targetItemId},
                       {"items_result_amount", resultAmount}});
}

}  // namespace game
