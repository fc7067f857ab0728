/*
 * Adds the player's balances, tools, levels and progress counters to analytics parameters. Both
 * AppendParameters functions write by key into the caller's collection, and leave it unchanged
 * while the player data or the map level data is absent. Balances come from the wallet, but the
 * used and earned totals from the player data.
 */
#include "services/analytics/globals/player_providers.h"

#include <algorithm>

#include "economy/experience/player_experience_service.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/buildings/i_product_service.h"
#include "save/config/world/player_configs.h"
#include "save/constants.h"
#include "save/game_state/save_meta_loader.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/player_data.h"
#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

void WalletGlobalAnalyticsProvider::AppendParameters(AnalyticsParameters& dataToAppend) {
    // The map level data is only a condition here; nothing below reads it.
    if (!_player.Data || !_mapLevel.Data) return;
    const PlayerData& player = *_player.Data;
    // Makes three keys from one name: "soft" gives soft_balance, soft_used and soft_earned.
    auto add = [&](const std::string& name, std::string_view currencyId, int used, int earned) {
        dataToAppend[name + "_balance"] = _wallet->GetCurrencyAmount(currencyId);
        dataToAppend[name + "_used"] = used;
        dataToAppend[name + "_earned"] = earned;
    };
    add("soft", Constants::kSoftCurrencyId, player.SoftSpent, player.SoftEarned);
    add("hard", Constants::kHardCurrencyId, player.HardSpent, player.HardEarned);
    add("energy", Constants::kEnergyId, player.EnergySpent, player.EnergyEarned);
    add("wand", Constants::kWandsId, player.WandsSpent, player.WandsEarned);
    add("zoo_currency", Constants::kZooCurrency, player.ZooCurrencySpent, player.ZooCurrencyEarned);
    dataToAppend["small_magnet_balance"] = _wallet->GetCurrencyAmount(Constants::kSmallSortAuxiliaryToolKey);
    dataToAppend["big_magnet_balance"] = _wallet->GetCurrencyAmount(Constants::kBigSortAuxiliaryToolKey);

    std::vector<std::string> tools = _products->GetAllTools();
    // Replaces each id in the local list by "id:amount". With 2 of tool a and none of tool b, the
    // joined text is "a:2/b:0".
    for (std::string& tool : tools) tool = Format("{0}:{1}", tool, _wallet->GetCurrencyAmount(tool));
    dataToAppend["tools_balance"] = Join(tools, "/");
}

void PlayerGlobalAnalyticsProvider::AppendParameters(AnalyticsParameters& dataToAppend) {
    if (!_player.Data || !_mapLevel.Data) return;
    const PlayerData& player = *_player.Data;
    const int level = LevelOn(Constants::kMainMap);
    dataToAppend["global_level"] = level;
    dataToAppend["zoo_level"] = LevelOn(Constants::kZooMap);
    // A negative experience is reported as 0.
    dataToAppend["exp"] = std::max(_mapLevel.Data->Experience, 0);
    dataToAppend["p_order_cnt"] = player.ProgressiveQuestsCompletedCount;
    dataToAppend["r_order_cnt"] = player.CharacterOrdersCompletedCount;
    dataToAppend["merge3_made"] = player.Merge3Made;
    dataToAppend["merge5_made"] = player.Merge5Made;
    dataToAppend["save_version"] = _saveMeta.MetaData.SaveVersion;
    // Without loaded configs, or at level 0, the key max_energy is left out instead of being sent
    // as 0.
    if (_areConfigsLoaded && level > 0)
        dataToAppend["max_energy"] = _experience->GetPlayerLevelConfig(level, true).MaxEnergy;
}

int PlayerGlobalAnalyticsProvider::LevelOn(std::string_view mapId) const {
    // There are two cases without progress: the map has no entry, or its entry is null. Both give
    // level 0.
    const auto* progress = _mapLevel.DataByLevelId().Find(mapId);
    return progress && *progress ? (*progress)->Level : 0;
}

}  // namespace game
