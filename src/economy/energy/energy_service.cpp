/*
 * Keeps the energy of the loaded map: the wallet holds the amount, the game state holds the time
 * of the last refill, and the bonus data holds free energy and maximum bonuses for each kind of
 * map. LoadConfigs sets the period and Initialize sets the currency, and both are needed before
 * Refill gives right results. Rewards enter through AddReward, which settles the energy earned by
 * time first.
 */
#include "economy/energy/energy_service.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "economy/experience/player_experience_service.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/config/world/player_configs.h"
#include "save/sections/bonus_energy_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"

using namespace engine;

namespace game {
namespace {

// The record for a kind of map; null when there is none.
template <class Data>
auto* FindIsland(std::optional<Data>& data, MapLevelType type) {
    using Island = typename decltype(data->DataByIsland)::value_type;
    // The cast gives both returns the same type, which the deduced return type requires.
    if (!data) return static_cast<Island*>(nullptr);
    auto found = std::ranges::find(data->DataByIsland, type, &Island::MapLevelType);
    return found != data->DataByIsland.end() ? &*found : nullptr;
}

// The reference points into the container of records, so use it before another record is added or
// removed.
template <class Data>
auto& FindOrAddIsland(std::optional<Data>& data, MapLevelType type) {
    if (auto* island = FindIsland(data, type)) return *island;
    if (!data) data.emplace();
    auto& island = data->DataByIsland.emplace_back();
    island.MapLevelType = type;
    return island;
}

}  // namespace

void EnergyService::LoadConfigs() {
    const auto* period = _configs.Get<MetaConfig>(Constants::kEnergyRestorationTime);
    _restorationTime = TimeSpan::FromSeconds(period ? period->GetInt() : 0);
}

// The id is kept from here until the next call, so during a travel it still names the old map's
// currency. The free energy flag is updated at once, because it depends on the kind of map.
void EnergyService::Initialize() {
    _energyId = _mapLevels.CurrentConfig().EnergyId;
    UpdateFreeEnergy();
}

// With ignoreFreeEnergy the wallet must really hold the amount, even while free energy is running.
bool EnergyService::Has(int amount, bool ignoreFreeEnergy) const {
    return IsWithoutEnergy() || (_isFreeEnergy && !ignoreFreeEnergy) || _wallet.HasEnough(_energyId, amount);
}

void EnergyService::Add(int amount) {
    if (!IsWithoutEnergy()) _wallet.AddCurrency(_energyId, amount);
}

// Free energy stops spending only; Add still pays into the wallet meanwhile.
void EnergyService::Remove(int amount) {
    if (!IsWithoutEnergy() && !_isFreeEnergy) _wallet.RemoveCurrency(_energyId, amount);
}

int EnergyService::GetCurrentAmount() const { return IsWithoutEnergy() ? 0 : _wallet.GetCurrencyAmount(_energyId); }

void EnergyService::Refill() {
    if (IsWithoutEnergy()) return;
    const int before = GetCurrentAmount(), maximum = CalculateMaxEnergy();
    const DateTime now = _time.Current();
    DateTime& stamp = _state.LastEnergyUpdateTime;
    // The stamp moves by whole periods, so a started one isn't lost. With a period of 120 seconds
    // and 300 passed, two units are added and 60 seconds remain counted.
    while (GetCurrentAmount() < maximum && now - stamp > _restorationTime) {
        Add(1);
        stamp = stamp + _restorationTime;
    }
    const int amount = GetCurrentAmount();
    if (amount >= maximum) stamp = now;  // the next period begins when energy is spent
    if (amount > before) {
        _analytics.SendCurrency(_energyId, amount - before,
                                {.IsAdded = true, .Action = "energy_refill", .Source = "level"});
    }
}

void EnergyService::AddReward(std::string_view currencyId, int value) {
    // Energy that has come with time is added first, because it only fills up to the maximum. During a travel the two
    // ids differ, and the time that was stored may belong to the other map.
    if (currencyId == _energyId && currencyId == _mapLevels.CurrentConfig().EnergyId) Refill();
    _wallet.AddCurrency(currencyId, value);
    // The event carries the reward alone, without the units that Refill added just before.
    _events.Trigger<EnergyChangedEvent>(value);
}

DateTime EnergyService::FreeEnergyFinishTime() const {
    const auto* period = FindIsland(_bonusEnergy.Data.GetOrCreate().InfiniteEnergyData, _mapLevels.GetLevelType());
    return period ? period->FinishTime : DateTime();
}

void EnergyService::UpdateFreeEnergy() {
    const bool isFree = FreeEnergyFinishTime() > _time.Current();
    // The flag is stored before the event is raised, so listeners already read the new value, and
    // without a change nothing is raised.
    if (std::exchange(_isFreeEnergy, isFree) != isFree) FreeEnergyChanged();
}

void EnergyService::AddFreeEnergy(std::span<const MapLevelType> mapLevelTypes, int duration) {
    DateTime now = _time.Current();
    for (MapLevelType type : mapLevelTypes) {
        DateTime& finish = FindOrAddIsland(_bonusEnergy.Data.GetOrCreate().InfiniteEnergyData, type).FinishTime;
        // A period that is over counts from now, and a running one is extended: 600 seconds left
        // and 1800 added make 2400.
        finish = std::max(now, finish) + TimeSpan::FromSeconds(duration);
    }
    UpdateFreeEnergy();
}

void EnergyService::SetMaxEnergyBonus(MapLevelType mapLevelType, float bonusValue) {
    FindOrAddIsland(_bonusEnergy.Data.GetOrCreate().MaxEnergyBonusData, mapLevelType).Bonus = bonusValue;
    // Raised after the bonus is stored, because listeners calculate the maximum anew from it.
    _events.Trigger<MaxEnergyBonusChangedEvent>();
}

void EnergyService::RemoveMaxEnergyBonus(MapLevelType mapLevelType) {
    if (auto& bonuses = _bonusEnergy.Data.GetOrCreate().MaxEnergyBonusData) {
        std::erase_if(bonuses->DataByIsland, [&](const auto& island) { return island.MapLevelType == mapLevelType; });
    }
    _events.Trigger<MaxEnergyBonusChangedEvent>();
}

float EnergyService::GetMaxEnergyBonus() const {
    const auto* island = FindIsland(_bonusEnergy.Data.GetOrCreate().MaxEnergyBonusData, _mapLevels.GetLevelType());
    return island ? island->Bonus : 0;
}

int EnergyService::CalculateMaxEnergy() const {
    // A base of 50 with a bonus of 0.25 gives 62.5 and so 62, while 70 gives 87.5 and so 88.
    int base = _experience.GetPlayerLevelConfig(_mapLevel.Data->Level).MaxEnergy;
    // A half is rounded to the even number.
    return static_cast<int>(std::nearbyint((1 + GetMaxEnergyBonus()) * static_cast<float>(base)));
}

}  // namespace game
