/*
 * Reports the player's wallet, energy, map, level and experience to tests, along with the
 * analytics reports recorded so far, counted by name.
 */
#include "engine/device/reports.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

STATE_KEY("wallet", Lasting) {
    const IWallet& wallet = run.Get<IWallet>();
    Json amounts = Json::Object();
    // Goes through all configs and keeps the ids that the wallet knows as currencies. One with an
    // amount of zero is still listed.
    for (const auto& [id, record] : run.Get<IConfigManager>().GetAll()) {
        if (wallet.HasCurrency(id)) amounts[id] = wallet.GetCurrencyAmount(id);
    }
    return amounts;
}

STATE_KEY("energy", Lasting) { return run.Get<IWallet>().GetCurrencyAmount(Constants::kEnergyId); }

STATE_KEY("map", Lasting) { return run.Get<MapLevelDataProvider>().Data->LevelId; }

STATE_KEY("level", Lasting) { return run.Get<MapLevelDataProvider>().Data->Level; }

STATE_KEY("experience", Lasting) { return run.Get<MapLevelDataProvider>().Data->Experience; }

STATE_KEY("events", Passing) {
    Json counts = Json::Object();
    // A report sent twice under the same name counts as 2, and one never sent is absent.
    for (const RecordedReports::Report& report : run.Get<RecordedReports>().Sent) AddCount(counts, report.Name);
    return counts;
}
