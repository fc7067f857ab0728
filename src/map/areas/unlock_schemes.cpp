/*
 * Holds the rules for unlocking areas: paying with wands and resources, paying for twisted areas,
 * and waiting for an event or for a source to be used up. WhyLocked gives the missing condition,
 * and the paying schemes ask CanUnlock again in Unlock before they take anything. Each payment is
 * then reported to analytics.
 */
#include "map/areas/unlock_schemes.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/strings/text_key.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "save/constants.h"
#include "save/sections/live_ops_data.h"
#include "save/wallet/i_wallet.h"
#include "save/wallet/lack.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

// Ids and values are paired by index. Too few values make at() throw, so the lists must match in
// length.
void Pay(IWallet& wallet, const std::vector<std::string>& ids, const std::vector<int>& values) {
    for (size_t i = 0; i < ids.size(); ++i) wallet.RemoveCurrency(ids[i], values.at(i));
}

void ReportLackOfResources(const LevelAreaConfig& config) {
    LogError("Trying to unlock area '" + config.Id + "' without enough resources");
}

}  // namespace

// True for an area with no price at all: the Resources type, 0 wands and no resource list. A list
// that is present counts as a price, even with 0 wands.
bool OpensByItself(const LevelAreaConfig& config) {
    const auto* resources = dynamic_cast<const ResourcesLevelAreaConfig*>(&config);
    return config.AreaUnlockType == AreaUnlockType::Resources && resources && resources->WandsToUnlock == 0 &&
           !resources->UnlockResourcesIds;
}

RewardEntries PriceOf(const ResourcesLevelAreaConfig& config) {
    // The wands come first, and have an entry even when the amount is 0.
    RewardEntries price{{Constants::kWandsId, config.WandsToUnlock}};
    if (config.UnlockResourcesIds)
        RewardEntryUtils::PopulateList(price, *config.UnlockResourcesIds, config.UnlockResourcesValues);
    return price;
}

Vector2Int CellOfSource(const StaticSourceLockedLevelAreaConfig& config) {
    std::vector<std::string> numbers = Split(config.AreaUnlockValue, ',');
    std::optional<int> x = ParseNumber<int>(numbers.front());
    // "12,7" gives the cell {12, 7}. "12" leaves y empty and ends in the exception, as does a part
    // that isn't a number.
    std::optional<int> y = numbers.size() > 1 ? ParseNumber<int>(numbers[1]) : std::nullopt;
    if (x && y) return {*x, *y};
    throw std::invalid_argument(
        Format("{0}: AreaUnlockValue is \"{1}\", not \"x,y\"", config.Id, config.AreaUnlockValue));
}

std::optional<Reason> ResourcesUnlockScheme::WhyLocked() const { return FirstLack(_wallet, PriceOf(_config)); }

void ResourcesUnlockScheme::Unlock() {
    // The whole price is checked before the first removal, so a lack of one resource doesn't cost
    // the player the wands.
    if (!CanUnlock()) return ReportLackOfResources(_config);
    CurrencyEventData spent{false, _config.Id, "area_unlock", "level"};
    _wallet.RemoveCurrency(Constants::kWandsId, _config.WandsToUnlock);
    _analytics.SendCurrency(Constants::kWandsId, _config.WandsToUnlock, spent);
    // The resource list is optional; an area may cost wands alone.
    if (!_config.UnlockResourcesIds) return;
    Pay(_wallet, *_config.UnlockResourcesIds, _config.UnlockResourcesValues);
    _analytics.SendCurrency(*_config.UnlockResourcesIds, _config.UnlockResourcesValues, spent);
}

std::optional<Reason> TwistedUnlockScheme::WhyLocked() const {
    if (_config.UnlockResourcesIds)
        return FirstLack(_wallet, *_config.UnlockResourcesIds, _config.UnlockResourcesValues);
    // An area without a list stays locked for good rather than being free. This also keeps Unlock
    // from reading a list that isn't there, since CanUnlock is then false.
    LogError(Format("Config doesn't have resource list for area {0}!", _config.Index));
    return Reason{"toast__keepPlayingBubble"_text};
}

void TwistedUnlockScheme::Unlock() {
    if (!CanUnlock()) return ReportLackOfResources(_config);
    Pay(_wallet, *_config.UnlockResourcesIds, _config.UnlockResourcesValues);
    _analytics.SendCurrency(*_config.UnlockResourcesIds, _config.UnlockResourcesValues,
                            CurrencyEventData{false, _config.Id, "clear", "level"});
}

std::optional<Reason> TwistedIapUnlockScheme::WhyLocked() const {
    auto isHealing = [](const auto& event) {
        return event->Status == LiveOpsStatus::Active || event->Status == LiveOpsStatus::LastChance;
    };
    // Once all areas are healed, no event is needed. Until then one must be active or in its last
    // chance.
    if (_twistedAreas.IsAllAreasHealed() || std::ranges::any_of(_liveOps.EventsOf<ParkHealingData>(), isHealing))
        return std::nullopt;
    return Reason{"toast__paidTwistedAreaBubble"_text};
}

std::optional<Reason> StaticSourceLockedUnlockScheme::WhyLocked() const {
    const GameEntity* entity = _map.GetCell(CellOfSource(_config)).Entity();
    // The area is held by a source on another cell. It is free once that cell is empty or holds an
    // entity of any type but these three.
    if (!entity ||
        (entity->Type != EntityType::StaticResourceSource && entity->Type != EntityType::StaticSourceGenerator &&
         entity->Type != EntityType::StaticRandomSourceGenerator))
        return std::nullopt;
    return Reason{"toast__finishGeneratorBubble"_text};
}

}  // namespace game
