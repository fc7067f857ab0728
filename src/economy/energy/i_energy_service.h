#pragma once

#include <span>
#include <string>

#include "engine/events/event.h"
#include "engine/time/date_time.h"
#include "save/config/map_level_type.h"

namespace game {

// The energy of the loaded map level. The amount lives in the wallet. On a level without energy every cost is free.
class IEnergyService {
public:
    virtual ~IEnergyService() = default;

    // Free energy has begun or ended.
    engine::Event<> FreeEnergyChanged;

    virtual bool IsWithoutEnergy() const = 0;
    // While it lasts, nothing is taken from the balance.
    virtual bool IsFreeEnergy() const = 0;
    // The wallet's currency; empty on a level without energy.
    virtual const std::string& EnergyId() const = 0;
    // The least date when this kind of level never had free energy.
    virtual engine::DateTime FreeEnergyFinishTime() const = 0;

    virtual bool Has(int amount, bool ignoreFreeEnergy = false) const = 0;
    // Raises no event: rewards come by AddRewardsCommand.
    virtual void Add(int amount) = 0;
    virtual void Remove(int amount) = 0;
    virtual int GetCurrentAmount() const = 0;

    // Looks at the clock again.
    virtual void UpdateFreeEnergy() = 0;
    // In seconds, behind a period that still runs.
    virtual void AddFreeEnergy(std::span<const MapLevelType> mapLevelTypes, int duration) = 0;

    // 0.5 means half as much again.
    virtual void SetMaxEnergyBonus(MapLevelType mapLevelType, float bonusValue) = 0;
    virtual void RemoveMaxEnergyBonus(MapLevelType mapLevelType) = 0;
    // Up to where it refills; rewards may lift it higher.
    virtual int CalculateMaxEnergy() const = 0;
};

}  // namespace game
