/*
 * Adds currency balances and progress from live operations to the event parameters. The first
 * provider adds nothing unless its live operation has an active processor, while the second adds
 * both of its keys on each call.
 */
#include "services/analytics/globals/live_ops_providers.h"

#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/config/liveops/live_ops_type.h"
#include "save/constants.h"
#include "save/sections/live_ops_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

void DovoredoVaruGlobalAnalyticsProvider::AppendParameters(AnalyticsParameters& dataToAppend) {
    const BaseLiveOpsProcessor* wheel = _liveOps->GetActiveProcessor(LiveOpsType::DovoredoVaru);
    if (!wheel) return;
    // The cast gives null if the processor holds data of another type. The balances don't depend
    // on it, and spin_count then gets a default Json instead of being left out.
    const auto* data = dynamic_cast<const DovoredoVaruData*>(&wheel->Data());
    dataToAppend["token_balance"] = _wallet->GetCurrencyAmount(Constants::kDovoredoVaruCurrency);
    dataToAppend["timber_balance"] = _wallet->GetCurrencyAmount(Constants::kDovoredoVaruLogs);
    // While the lottery runs, its own events contain this key, and a key must not occur twice.
    if (_liveOps->GetActiveProcessor(LiveOpsType::Lottery)) return;
    dataToAppend["spin_count"] = data ? Json(data->SpinsCounter) : Json();
}

void LiveOpsIslandsGlobalAnalyticsProvider::AppendParameters(AnalyticsParameters& dataToAppend) {
    // The key is there even without level data, with a default Json as its value.
    dataToAppend["current_location"] = _mapLevel.Data ? Json(_mapLevel.Data->LevelId) : Json();
    dataToAppend["island_energy_balance"] = _wallet->GetCurrencyAmount(Constants::kLiveOpsIslandEnergyId);
}

}  // namespace game
