/*
 * Declares the service that answers whether energy suffices, spends it, and adds it for time and
 * rewards. Callers who only use energy see it through IEnergyService; Initialize, Refill and
 * AddReward are extra, for the code that loads levels, advances time and hands out rewards. The
 * amount isn't stored here but read from the wallet under _energyId.
 */
#pragma once

#include <string_view>

#include "economy/energy/i_energy_service.h"
#include "engine/time/time_span.h"
#include "save/config/i_config_requester.h"
#include "save/constants.h"

namespace game {

class AnalyticsService;
class BonusEnergyDataProvider;
class GameState;
class IConfigManager;
class IEventRouter;
class ITimeService;
class IWallet;
class MapLevelDataProvider;
class MapLevelService;
class PlayerExperienceService;

class EnergyService final : public IEnergyService, public IConfigRequester {
public:
    // Only references are kept, so everything passed in must outlive the service.
    EnergyService(BonusEnergyDataProvider& bonusEnergy, IWallet& wallet, ITimeService& time, IEventRouter& events,
                  MapLevelDataProvider& mapLevel, MapLevelService& mapLevels, PlayerExperienceService& experience,
                  GameState& state, IConfigManager& configs, AnalyticsService& analytics)
        : _bonusEnergy(bonusEnergy),
          _wallet(wallet),
          _time(time),
          _events(events),
          _mapLevel(mapLevel),
          _mapLevels(mapLevels),
          _experience(experience),
          _state(state),
          _configs(configs),
          _analytics(analytics) {}

    // Reads the length of a restoration period, which is 0 if the config is missing.
    void LoadConfigs() override;
    // Called for each level that is loaded.
    void Initialize();
    // Adds the energy for the time that has passed: one unit for each period, up to the maximum.
    void Refill();
    // Adds a reward to the energy that has come with time. The currency may belong to another map.
    void AddReward(std::string_view currencyId, int value);
    // A fraction for the current kind of map, such as 0.5 for a half more, or 0 if no bonus is
    // set.
    float GetMaxEnergyBonus() const;

    bool IsWithoutEnergy() const override { return _energyId.empty(); }
    // A stored flag, not a look at the clock: after the finish time it stays true until
    // UpdateFreeEnergy is called.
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
    // Not const, because Refill moves the time of the last energy update in it.
    GameState& _state;
    IConfigManager& _configs;
    AnalyticsService& _analytics;

    // The default currency holds until Initialize takes the id from the map's config.
    std::string _energyId = Constants::kEnergyId;
    bool _isFreeEnergy = false;
    engine::TimeSpan _restorationTime;
};

}  // namespace game
