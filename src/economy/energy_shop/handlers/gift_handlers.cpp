/*
 * Implements the three items that give energy without a price: the ad, the free bundle and the
 * tutorial's bundle. The first two keep their progress in the save for each map, the third only
 * has a flag in the handler.
 */
#include "economy/energy_shop/handlers/gift_handlers.h"

#include <utility>

#include "save/sections/bonus_energy_data.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

// ---- the ad

IslandEnergyAdData& EnergyShopAdItemHandler::Data() const {
    return RecordIn(_context.Section.Data->AdData, &EnergyAdData::EnergyAdDatas);
}

bool EnergyShopAdItemHandler::HasPeriodLapsed() const {
    return _context.Time.Current() > Data().UseTimer + TimeSpan::FromSeconds(_config.AdCooldown);
}

void EnergyShopAdItemHandler::UpdateData(bool forced) {
    // Time alone can't make an available ad unavailable, only a purchase can, and that forces the
    // update.
    if (_isAvailable && !forced) return;
    // Within a period the count decides: with an AdUseCount of 3, the fourth ad has to wait until
    // the period has lapsed.
    bool isAvailable = HasPeriodLapsed() || Data().UseCount < _config.AdUseCount;
    if (std::exchange(_isAvailable, isAvailable) != isAvailable) DataChanged();
}

void EnergyShopAdItemHandler::Buy(FlightPoint source) {
    if (HasPeriodLapsed()) {
        Data().UseTimer = _context.Time.Current();
        Data().UseCount = 0;
    }
    ++Data().UseCount;
    Grant(EnergyForAd(), "ad_energy", "get_energy_by_ad", source);
    UpdateData(true);
}

// ---- the free bundle

IslandDailyFreeEnergyData& EnergyShopFreeBundleItemHandler::Data() const {
    return RecordIn(_context.Section.Data->DailyFreeData, &DailyFreeEnergyData::DailyEnergyDatas);
}

bool EnergyShopFreeBundleItemHandler::IsAvailable() const { return IsEnabledOnMap() && !Data().IsTaken; }

void EnergyShopFreeBundleItemHandler::UpdateData(bool) {
    IslandDailyFreeEnergyData& data = Data();
    const DateTime now = _context.Time.Current();
    const TimeSpan cooldown = TimeSpan::FromSeconds(_config.FreeEnergyCooldown);
    const TimeSpan overdue = now - data.FinishTime;
    if (overdue < TimeSpan{}) return;
    // Skips all missed periods at once and keeps their rhythm. With a finish at 100, a cooldown of
    // 60 and now at 250, 150 / 60 + 1 = 3 periods move the finish to 280. Without the check, a
    // cooldown of 0 would divide by zero.
    if (cooldown > TimeSpan{}) data.FinishTime += TimeSpan{(overdue.Ticks / cooldown.Ticks + 1) * cooldown.Ticks};
    data.IsTaken = false;
}

void EnergyShopFreeBundleItemHandler::Buy(FlightPoint source) {
    if (!IsAvailable()) return;
    // Set before the grant, because the grant saves the game. FinishTime stays, so the wait
    // doesn't start at the purchase.
    Data().IsTaken = true;
    Grant(FreeEnergyAmount(), "islands_free_energy_bundle", "get_free_energy", source);
    DataChanged();
}

// ---- the tutorial's bundle

void EnergyShopTutorialItemHandler::SetBundleAvailable(bool isAvailable) {
    _isAvailable = isAvailable;
    DataChanged();
}

void EnergyShopTutorialItemHandler::Buy(FlightPoint source) {
    if (!IsAvailable()) return;
    Grant(_config.SoftBundleAmount + _config.SoftBundleBonus, "free_energy_bundle", "get_free_energy", source);
    SetBundleAvailable(false);
}

}  // namespace game
