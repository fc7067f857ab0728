#include "engine/json/json.h"
#include "save/constants.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/game/analytics_ids.h"
#include "services/analytics/game/analytics_values.h"

namespace game {

void AnalyticsService::SendCurrency(Text currencyId, int amount, const CurrencyEventData& data) {
    int value = data.IsAdded ? amount : -amount;
    auto send = [&](const char* name, Text itemId, int reported) {
        Send(name, {{"category", data.Action}, {"item_id", itemId}, {"screen", data.Source}, {"value", reported}});
    };
    if (currencyId == Constants::kSoftCurrencyId) {
        send("soft_currency", _ids->PreprocessEntityID(data.ItemId), value);
    } else if (currencyId == Constants::kHardCurrencyId) {
        send("hard_currency", _ids->PreprocessEntityID(data.ItemId), value);
    } else if (currencyId == Constants::kWandsId) {
        send("wand_currency", _ids->PreprocessEntityID(data.ItemId), value);
    } else if (currencyId == Constants::kEnergyId) {
        send("energy", data.ItemId, GetActualEnergyValue(value));
    } else if (currencyId == Constants::kZooCurrency) {
        send("zoo_currency", data.ItemId, value);
    } else if (currencyId == Constants::kLiveOpsIslandEnergyId) {
        Send("island_energy", {{"category", data.Action}, {"item_id", data.ItemId}, {"value", value}});
    } else if (currencyId == Constants::kHealingItemsCurrency) {
        SendItemFlow(currencyId, value, data.Action, true, data.Source);
    } else if (currencyId == Constants::kSmallSortAuxiliaryToolKey && value > 0) {
        SendHelpItemEvent("small_magnet", value, "get", "", 0);
    } else if (currencyId == Constants::kBigSortAuxiliaryToolKey && value > 0) {
        SendHelpItemEvent("big_magnet", value, "get", "", 0);
    }
}

void AnalyticsService::SendCurrency(Rewards entries, const CurrencyEventData& data) {
    RewardEntries tools;
    for (const RewardEntry& entry : entries) {
        if (_ids->IsTool(entry.ResourceID)) {
            tools.emplace_back(entry.ResourceID, data.IsAdded ? entry.Amount : -entry.Amount);
        } else {
            SendCurrency(entry.ResourceID, entry.Amount, data);
        }
    }
    if (tools.empty()) return;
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
