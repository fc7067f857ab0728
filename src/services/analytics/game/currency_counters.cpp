/*
 * Keeps running totals of earned and spent currency in the player data, driven by the wallet's
 * Gained and Spent signals. Start connects both signals to Add, which looks up the currency in a
 * fixed table and raises the matching counter.
 */
#include "services/analytics/game/currency_counters.h"

#include <algorithm>
#include <climits>

#include "save/constants.h"
#include "save/sections/player_data.h"
#include "save/wallet/i_wallet.h"

namespace game {
namespace {

struct CountedCurrency {
    std::string_view Id;
    int PlayerData::* Spent;
    int PlayerData::* Earned;
};

// Each row ties a currency id to its two counters through member pointers, so a further currency
// needs only a new row here.
constexpr CountedCurrency kCountedCurrencies[] = {
    {Constants::kEnergyId, &PlayerData::EnergySpent, &PlayerData::EnergyEarned},
    {Constants::kSoftCurrencyId, &PlayerData::SoftSpent, &PlayerData::SoftEarned},
    {Constants::kHardCurrencyId, &PlayerData::HardSpent, &PlayerData::HardEarned},
    {Constants::kZooCurrency, &PlayerData::ZooCurrencySpent, &PlayerData::ZooCurrencyEarned},
    {Constants::kWandsId, &PlayerData::WandsSpent, &PlayerData::WandsEarned},
};

}  // namespace

void CurrencyCounters::Start() {
    // Without this removal, a second call would leave two handlers and count each change twice.
    _wallet.Gained.RemoveAllOf(*this);  // each new scene calls this function
    _wallet.Spent.RemoveAllOf(*this);
    _wallet.Gained.Add(*this, [this](const std::string& id, int amount) { Add(Total::Earned, id, amount); });
    _wallet.Spent.Add(*this, [this](const std::string& id, int amount) { Add(Total::Spent, id, amount); });
}

void CurrencyCounters::Add(Total total, std::string_view currencyId, int amount) {
    const auto* currency = std::ranges::find(kCountedCurrencies, currencyId, &CountedCurrency::Id);
    // Other currencies pass through the wallet too and are ignored.
    if (currency == std::end(kCountedCurrencies)) return;
    int& counter = (*_player.Data).*(total == Total::Earned ? currency->Earned : currency->Spent);
    // The sum is made in 64 bits so that it can't overflow, then held at INT_MAX: a counter 5
    // below the limit that gains 10 stops at the limit.
    counter = static_cast<int>(std::min<int64_t>(int64_t{counter} + amount, INT_MAX));
}

}  // namespace game
