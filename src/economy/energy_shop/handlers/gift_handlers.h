#pragma once

#include "economy/energy_shop/handlers/energy_shop_handler.h"

namespace game {

struct IslandDailyFreeEnergyData;
struct IslandEnergyAdData;

// Energy for watching an ad. The number of ads in a period is limited; the period begins with the first one.
class EnergyShopAdItemHandler final : public EnergyShopHandler {
public:
    using EnergyShopHandler::EnergyShopHandler;

    int EnergyForAd() const { return _config.EnergyForAd; }
    IslandEnergyAdData& Data() const;
    bool IsAvailable() const override { return _isAvailable; }
    void UpdateData(bool forced) override;
    // Call this when the ad has been watched.
    void Buy(FlightPoint source) override;

private:
    bool HasPeriodLapsed() const;

    bool _isAvailable = false;
};

// Is free again at fixed times, whenever it was taken.
class EnergyShopFreeBundleItemHandler final : public EnergyShopHandler {
public:
    using EnergyShopHandler::EnergyShopHandler;

    int FreeEnergyAmount() const { return _config.FreeEnergyAmount; }
    IslandDailyFreeEnergyData& Data() const;
    bool IsAvailable() const override;
    void UpdateData(bool forced) override;
    void Buy(FlightPoint source) override;
};

// The bundle that usually costs coins. A tutorial gives it away once. This isn't saved.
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
