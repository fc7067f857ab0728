#pragma once

#include <string_view>

#include "economy/energy/i_energy_service.h"
#include "save/constants.h"

namespace game {

class BonusEnergyDataProvider;
class IEventRouter;
class ITimeService;
class IWallet;
class MapLevelDataProvider;
class MapLevelService;
class PlayerExperienceService;

class EnergyService final : public IEnergyService {
public:
    EnergyService(BonusEnergyDataProvider& bonusEnergy, IWallet& wallet, ITimeService& time, IEventRouter& events,
                  MapLevelDataProvider& mapLevel, MapLevelService& mapLevels, PlayerExperienceService& experience)
        : _bonusEnergy(bonusEnergy),
          _wallet(wallet),
          _time(time),
          _events(events),
          _mapLevel(mapLevel),
          _mapLevels(mapLevels),
          _experience(experience) {}

    // For each level that is loaded.
    void Initialize();
    // The currency need not be that of this level.
    void AddReward(std::string_view currencyId, int value);
    float GetMaxEnergyBonus() const;

    bool IsWithoutEnergy() const override { return _energyId.empty(); }
    bool IsFreeEnergy() const override { return _isFreeEnergy; }
    const std::string& EnergyId() const override { return _energyId; }
    engine::DateTime FreeEnergyFinishTime() const override;
    bool Has(int amount, bool ignoreFreeEnergy = false) const override;
    void Add(int amount) override;
    void Remove(int amount) override;
    int GetCurrentAmount() const override;
    void UpdateFreeEnergy() override;
    void AddFreeEnergy(std::span<const MapLevelType> mapLevelTypes, int duration) override;
    void SetMaxEnergyBonus(MapLevelType mapLevelType, float bonusValue) override;
    void RemoveMaxEnergyBonus(MapLevelType mapLevelType) override;
    int CalculateMaxEnergy() const override;

private:
    BonusEnergyDataProvider& _bonusEnergy;
    IWallet& _wallet;
    ITimeService& _time;
    IEventRouter& _events;
    MapLevelDataProvider& _mapLevel;
    MapLevelService& _mapLevels;
    PlayerExperienceService& _experience;

    std::string _energyId = Constants::kEnergyId;
    bool _isFreeEnergy = false;
};

}  // namespace game
