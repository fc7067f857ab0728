#pragma once

#include "economy/energy_shop/handlers/energy_shop_handler.h"
#include "engine/time/date_time.h"

namespace game {

struct IslandSoftEnergyData;

// Energy for coins. There are two such items, which share one record: frequent purchases of one raise the price of
// both.
class EnergyShopPaidHandler : public EnergyShopHandler {
public:
    using EnergyShopHandler::EnergyShopHandler;

    IslandSoftEnergyData& Data() const;

protected:
    int RaisedMultiplier() const;
    // Does nothing when the player has too few coins.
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

// When the player has too few coins for the bundle, he can spend them on a part of it.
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
