#pragma once

#include "economy/energy_shop/handlers/energy_shop_handler.h"
#include "engine/time/date_time.h"

namespace game {

struct IslandSoftEnergyData;

// The two ways to pay with coins share one record: buying often by either raises the price of both.
class EnergyShopPaidHandler : public EnergyShopHandler {
public:
    using EnergyShopHandler::EnergyShopHandler;

    IslandSoftEnergyData& Data() const;

protected:
    int RaisedMultiplier() const;
    // Nothing when the coins don't suffice.
    void Sell(int amount, int price, const char* itemId, bool isNormalPrice, FlightPoint source);

private:
    void RecordPurchase(bool isNormalPrice);
};

class EnergyShopSoftItemHandler final : public EnergyShopPaidHandler {
public:
    using EnergyShopPaidHandler::EnergyShopPaidHandler;

    bool IsNormalPrice() const { return _isNormalPrice; }
    int BundlePrice() const { return _currentSoftMultiplier * _config.SoftBundlePrice; }
    int BundleAmount() const { return _config.SoftBundleAmount; }
    int BundleBonus() const { return _config.SoftBundleBonus; }
    engine::TimeSpan BundlePriceTimeout() const { return engine::TimeSpan::FromSeconds(_config.BundlePriceTimeout); }
    engine::DateTime ExpensiveFinishTime() const;

    void UpdateData(bool forced) override;
    void Buy(FlightPoint source) override;

private:
    bool _isNormalPrice = true;
    int _currentSoftMultiplier = 1;
};

// Turns the last coins, too few for the bundle, into energy.
class EnergyShopFractionalSoftItemHandler final : public EnergyShopPaidHandler {
public:
    using EnergyShopPaidHandler::EnergyShopPaidHandler;

    int BonusAmount() const { return _bonusAmount; }
    int Price() const { return _price; }

    bool IsAvailable() const override { return _isAvailable; }
    void UpdateData(bool forced) override;
    void Buy(FlightPoint source) override;

private:
    bool IsNormalPrice() const;
    int Multiplier() const;

    bool _isAvailable = false;
    int _bonusAmount = 0;
    int _price = 0;
};

}  // namespace game
