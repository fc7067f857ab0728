#pragma once

#include "economy/energy_shop/handlers/energy_shop_handler.h"

namespace game {

struct IslandDailyFreeEnergyData;
struct IslandEnergyAdData;

// Energy for an ad, so many times in a period that begins with the first of them.
class EnergyShopAdItemHandler final : public EnergyShopHandler {
public:
    using EnergyShopHandler::EnergyShopHandler;

    int EnergyForAd() const { return _config.EnergyForAd; }
    IslandEnergyAdData& Data() const;
    bool IsAvailable() const override { return _isAvailable; }
    void UpdateData(bool forced) override;
    // When the ad has been seen.
    void Buy(FlightPoint source) override;

private:
    bool HasPeriodLapsed() const;

    bool _isAvailable = false;
};

// Comes back at fixed times, whenever it was taken.
class EnergyShopFreeBundleItemHandler final : public EnergyShopHandler {
public:
    using EnergyShopHandler::EnergyShopHandler;

    int FreeEnergyAmount() const { return _config.FreeEnergyAmount; }
    IslandDailyFreeEnergyData& Data() const;
    bool IsAvailable() const override;
    void UpdateData(bool forced) override;
    void Buy(FlightPoint source) override;
};

// The bundle for coins, once for nothing, when a tutorial says so. It isn't saved.
class EnergyShopTutorialItemHandler final : public EnergyShopHandler {
public:
    using EnergyShopHandler::EnergyShopHandler;

    void SetBundleAvailable(bool isAvailable);
    bool IsAvailable() const override { return IsEnabledOnMap() && _isAvailable; }
    void UpdateData(bool) override { DataChanged(); }
    void Buy(FlightPoint source) override;

private:
    bool _isAvailable = false;
};

}  // namespace game
