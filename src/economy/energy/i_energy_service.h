#pragma once

#include <span>
#include <string>

#include "engine/events/event.h"
#include "engine/time/date_time.h"
#include "save/config/map_level_type.h"

namespace game {

// The energy of the loaded map. The wallet contains the amount. On a map without energy, everything that costs energy
// is free.
class IEnergyService {
public:
    virtual ~IEnergyService() = default;

    // Raised when free energy begins or ends.
    engine::Event<> FreeEnergyChanged;

    virtual bool IsWithoutEnergy() const = 0;
    // Meanwhile no energy is taken from the wallet.
    virtual bool IsFreeEnergy() const = 0;
    // The currency's id; empty on a map without energy.
    virtual const std::string& EnergyId() const = 0;
    // DateTime::Least() if there was no free energy on this kind of map yet.
    virtual engine::DateTime FreeEnergyFinishTime() const = 0;

    virtual bool Has(int amount, bool ignoreFreeEnergy = false) const = 0;
    // Raises no event. Rewards must come through AddRewardsCommand instead.
    virtual void Add(int amount) = 0;
    virtual void Remove(int amount) = 0;
    virtual int GetCurrentAmount() const = 0;

    // Checks whether free energy has ended.
    virtual void UpdateFreeEnergy() = 0;
    // In seconds. If free energy is running already, it gets longer.
    virtual void AddFreeEnergy(std::span<const MapLevelType> mapLevelTypes, int duration) = 0;

    // 0.5 raises the maximum by a half.
    virtual void SetMaxEnergyBonus(MapLevelType mapLevelType, float bonusValue) = 0;
    virtual void RemoveMaxEnergyBonus(MapLevelType mapLevelType) = 0;
    // Energy comes with time up to this amount. Rewards may raise it further.
    virtual int CalculateMaxEnergy() const = 0;
};

}  // namespace game
