/*
 * Adds parameters about the player, the save, the boosts and the build to a given set. LoadConfigs
 * reads the config version and keeps it, so it has to run first for config_version to be filled,
 * while the other values are read anew on each call. Objects of the scene may be missing, and
 * neutral values then take their place.
 */
#include "services/analytics/globals/analytics_data_parameters.h"

#include "engine/strings/strings.h"
#include "framework/application/application_utility.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/player_data.h"
#include "save/store/i_save_data_repository.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "services/analytics/game/i_analytics_facts.h"
#include "services/analytics/game/live_events_helper.h"

namespace game {

using namespace engine;

void AnalyticsDataParameters::LoadConfigs() {
    const auto* version = _configs.Get<MetaConfig>("Version");
    _configVersion = version ? Json(version->Value) : Json();
}

void AnalyticsDataParameters::AppendParameters(AnalyticsParameters& dataToAppend) {
    // Without the player or level data nothing is added, not even the values that don't need them.
    if (!_player.Data || !_mapLevel.Data) return;
    // Both pointers can be null, and each use below then falls back to false, 0 or an empty text.
    const IAnalyticsFacts* facts = _facts.Get();
    const LiveEventsHelper* liveEvents = _liveEvents.Get();
    const bool hasEnergyBoost = facts && facts->IsFreeEnergy();
    const bool hasDishesBoost = facts && facts->IsBoostedProduction();
    std::vector<std::string> boosters;
    if (hasEnergyBoost) boosters.emplace_back("energy");
    if (hasDishesBoost) boosters.emplace_back("dishes");

    const auto& bundle = ApplicationUtility::GetBundleVersion();
    dataToAppend["payer"] = _player.Data->IsPayer;
    // The cast cuts off any fraction, so 59.9 would be sent as 59.
    dataToAppend["play_time"] = static_cast<int>(_data.Updated().Playtime);
    dataToAppend["free_cells"] = facts ? facts->EmptyCells() : 0;
    dataToAppend["energy_boost_is_activated"] = hasEnergyBoost;
    dataToAppend["dishes_boost_is_activated"] = hasDishesBoost;
    dataToAppend["profile_version"] = _repository.ProfileVersion();
    dataToAppend["live_events"] = liveEvents ? liveEvents->GetLaunchedLiveEvents() : "";
    dataToAppend["server_id"] = _profile.ProfileId.empty() ? "unknown" : _profile.ProfileId;
    dataToAppend["consent_status"] = "obsolete";
    dataToAppend["config_version"] = _configVersion;
    // Without a bundle version the key is still there, with a default Json as its value.
    dataToAppend["bundle_version"] = bundle ? Json(*bundle) : Json();
    // With both boosts on this is "energy/dishes", with one it is that name alone, and with none
    // it is empty.
    dataToAppend["active_booster"] = Join(boosters, "/");
}

}  // namespace game
