/*
 * Sells energy for coins, as a whole bundle or as the part that a small purse can pay for. Both
 * ways end in Sell, which takes the coins, records the date, grants the energy and refreshes the
 * item. Enough purchases within a time window start a period of raised prices, kept in the shared
 * record. The partial item asks the whole bundle's handler whether prices are normal, so that
 * handler's UpdateData decides for both.
 */
#include "economy/energy_shop/handlers/soft_handlers.h"

#include <utility>

#include "economy/energy/i_energy_service.h"
#include "economy/energy_shop/handlers/gift_handlers.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "economy/experience/player_experience_service.h"
#include "save/config/world/player_configs.h"
#include "save/constants.h"
#include "save/sections/bonus_energy_data.h"
#include "save/sections/map_level_data.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

IslandSoftEnergyData& EnergyShopPaidHandler::Data() const {
    return RecordIn(_context.Section.Data->SoftData, &EnergySoftData::SoftEnergyDatas);
}

// The multiplier of the highest step that the number of purchases has reached. When none is reached, the last one.
int EnergyShopPaidHandler::RaisedMultiplier() const {
    size_t steps = std::min(_config.BundleBuyCounts.size(), _config.BundlePriceMultipliers.size());
    if (steps == 0) return 1;
    size_t reached = steps - 1;
    // The last step that matches wins, which relies on ascending counts: with counts 3, 5 and
    // multipliers 2, 4, four purchases give 2 and five give 4.
    for (size_t i = 0; i < steps; ++i) {
        if (_config.BundleBuyCounts[i] <= std::ssize(Data().LastSoftPurchaseDates)) reached = i;
    }
    return _config.BundlePriceMultipliers[reached];
}

void EnergyShopPaidHandler::Sell(int amount, int price, const char* itemId, bool isNormalPrice, FlightPoint source) {
    constexpr char kAction[] = "buy_energy_bundle";
    if (!_context.Wallet.HasEnough(Constants::kSoftCurrencyId, price)) return;
    _context.Wallet.RemoveCurrency(Constants::kSoftCurrencyId, price);
    _context.Analytics.SendCurrency(Constants::kSoftCurrencyId, price, {false, itemId, kAction, kAnalyticsSource});
    // The purchase must be in the record before UpdateData works out the next price.
    RecordPurchase(isNormalPrice);
    Grant(amount, itemId, kAction, source);
    UpdateData(true);
}

void EnergyShopPaidHandler::RecordPurchase(bool isNormalPrice) {
    DateTime now = _context.Time.Current();
    std::vector<DateTime>& dates = Data().LastSoftPurchaseDates;
    dates.push_back(now);
    // Old dates are dropped at a purchase, not as time passes, so the count that RaisedMultiplier
    // reads doesn't fall between purchases.
    std::erase_if(dates, [&](DateTime date) { return date + TimeSpan::FromSeconds(_config.BundleBuyDurations) < now; });

    // A purchase at a raised price doesn't extend the period, but its date still counts towards a
    // higher step.
    bool canRise = isNormalPrice && !_config.BundleBuyCounts.empty() && !_config.BundlePriceMultipliers.empty();
    if (canRise && std::ssize(dates) >= _config.BundleBuyCounts.front())
        Data().ExpensiveBuyingFinishTime = now + TimeSpan::FromSeconds(_config.BundlePriceTimeout);
}

// ---- the whole bundle

DateTime EnergyShopSoftItemHandler::ExpensiveFinishTime() const { return Data().ExpensiveBuyingFinishTime; }

void EnergyShopSoftItemHandler::UpdateData(bool forced) {
    const DateTime now = _context.Time.Current();
    bool wasNormal = std::exchange(_isNormalPrice, ExpensiveFinishTime() < now);
    _currentSoftMultiplier = _isNormalPrice ? 1 : RaisedMultiplier();
    if (forced || wasNormal != _isNormalPrice) DataChanged();
}

void EnergyShopSoftItemHandler::Buy(FlightPoint source) {
    Sell(BundleAmount() + BundleBonus(), BundlePrice(), "normal_energy_bundle", _isNormalPrice, source);
}

// ---- a part of it

bool EnergyShopFractionalSoftItemHandler::IsNormalPrice() const {
    const auto& soft = _processor.EnergyShopSoftItemHandler();
    return soft.IsEnabledOnMap() && soft.IsNormalPrice();
}

int EnergyShopFractionalSoftItemHandler::Multiplier() const {
    int maxEnergy = _context.Experience.GetPlayerLevelConfig(_context.Experience.GetPlayerData().Level).MaxEnergy;
    // A large stock of energy overrides the other two cases. With a maximum of 100 and a border of
    // 2, 200 energy isn't enough for this and 201 is.
    if (_context.Energy.GetCurrentAmount() > maxEnergy * _config.BonusBorder) return _config.BonusMultiplier;
    return IsNormalPrice() ? 1 : RaisedMultiplier();
}

void EnergyShopFractionalSoftItemHandler::UpdateData(bool forced) {
    if (_context.Energy.IsWithoutEnergy()) return;
    int coins = _context.Wallet.GetCurrencyAmount(Constants::kSoftCurrencyId);
    // The limit is the bundle's base price, even while that price is raised.
    bool isAvailable =
        coins < _config.SoftBundlePrice && coins != 0 && !_processor.EnergyShopTutorialItemHandler().IsAvailable();
    if (isAvailable) {
        // With 50 coins, a multiplier of 2 and 8 coins per energy, the offer is 3 energy for 48.
        // With 10 coins it is 1 energy for 16, which Sell refuses.
        int pricePerEnergy = std::max(1, Multiplier() * _config.PricePerEnergy);
        _bonusAmount = std::max(1, coins / pricePerEnergy);
        _price = _bonusAmount * pricePerEnergy;
    }
    if (std::exchange(_isAvailable, isAvailable) != isAvailable || forced) DataChanged();
}

void EnergyShopFractionalSoftItemHandler::Buy(FlightPoint source) {
    if (_isAvailable) Sell(_bonusAmount, _price, "fractional_energy_bundle", IsNormalPrice(), source);
}

}  // namespace game
