#include "map/areas/unlock_schemes.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "save/constants.h"
#include "save/sections/live_ops_data.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

// A price may name a currency more than once.
bool CanPay(const IWallet& wallet, const std::vector<std::string>& ids, const std::vector<int>& values, int wands = 0) {
    for (const std::string& id : ids) {
        int sum = id == Constants::kWandsId ? wands : 0;
        for (size_t i = 0; i < ids.size(); ++i) sum += ids[i] == id ? values.at(i) : 0;
        if (!wallet.HasEnough(id, sum)) return false;
    }
    return true;
}

void Pay(IWallet& wallet, const std::vector<std::string>& ids, const std::vector<int>& values) {
    for (size_t i = 0; i < ids.size(); ++i) wallet.RemoveCurrency(ids[i], values.at(i));
}

void ReportLackOfResources(const LevelAreaConfig& config) {
    LogError("Trying to unlock area '" + config.Id + "' without enough resources");
}

}  // namespace

bool OpensByItself(const LevelAreaConfig& config) {
    const auto* resources = dynamic_cast<const ResourcesLevelAreaConfig*>(&config);
    return config.AreaUnlockType == AreaUnlockType::Resources && resources && resources->WandsToUnlock == 0 &&
           !resources->UnlockResourcesIds;
}

Vector2Int CellOfSource(const StaticSourceLockedLevelAreaConfig& config) {
    std::vector<std::string> numbers = Split(config.AreaUnlockValue, ',');
    std::optional<int> x = ParseNumber<int>(numbers.front());
    std::optional<int> y = numbers.size() > 1 ? ParseNumber<int>(numbers[1]) : std::nullopt;
    if (x && y) return {*x, *y};
    throw std::invalid_argument(
        Format("{0}: AreaUnlockValue is \"{1}\", not \"x,y\"", config.Id, config.AreaUnlockValue));
}

bool ResourcesUnlockScheme::CanUnlock() const {
    if (_config.WandsToUnlock > 0 && !_wallet.HasEnough(Constants::kWandsId, _config.WandsToUnlock)) return false;
    return !_config.UnlockResourcesIds ||
           CanPay(_wallet, *_config.UnlockResourcesIds, _config.UnlockResourcesValues, _config.WandsToUnlock);
}

void ResourcesUnlockScheme::Unlock() {
    if (!CanUnlock()) return ReportLackOfResources(_config);
    CurrencyEventData spent{false, _config.Id, "area_unlock", "level"};
    _wallet.RemoveCurrency(Constants::kWandsId, _config.WandsToUnlock);
    _analytics.SendCurrency(Constants::kWandsId, _config.WandsToUnlock, spent);
    if (!_config.UnlockResourcesIds) return;
    Pay(_wallet, *_config.UnlockResourcesIds, _config.UnlockResourcesValues);
    _analytics.SendCurrency(*_config.UnlockResourcesIds, _config.UnlockResourcesValues, spent);
}

bool TwistedUnlockScheme::CanUnlock() const {
    if (_config.UnlockResourcesIds) return CanPay(_wallet, *_config.UnlockResourcesIds, _config.UnlockResourcesValues);
    LogError(Format("Config doesn't have resource list for area {0}!", _config.Index));
    return false;
}

void TwistedUnlockScheme::Unlock() {
    if (!CanUnlock()) return ReportLackOfResources(_config);
    Pay(_wallet, *_config.UnlockResourcesIds, _config.UnlockResourcesValues);
    _analytics.SendCurrency(*_config.UnlockResourcesIds, _config.UnlockResourcesValues,
                            CurrencyEventData{false, _config.Id, "clear", "level"});
}

bool TwistedIapUnlockScheme::CanUnlock() const {
    auto isHealing = [](const auto& event) {
        return event->Status == LiveOpsStatus::Active || event->Status == LiveOpsStatus::LastChance;
    };
    return _twistedAreas.IsAllAreasHealed() || std::ranges::any_of(_liveOps.EventsOf<ParkHealingData>(), isHealing);
}

bool StaticSourceLockedUnlockScheme::CanUnlock() const {
    const GameEntity* entity = _map.GetCell(CellOfSource(_config)).Entity();
    return !entity ||
           (entity->Type != EntityType::StaticResourceSource && entity->Type != EntityType::StaticSourceGenerator &&
            entity->Type != EntityType::StaticRandomSourceGenerator);
}

}  // namespace game
