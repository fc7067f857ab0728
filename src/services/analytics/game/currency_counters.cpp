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

constexpr CountedCurrency kCountedCurrencies[] = {
    {Constants::kEnergyId, &PlayerData::EnergySpent, &PlayerData::EnergyEarned},
    {Constants::kSoftCurrencyId, &PlayerData::SoftSpent, &PlayerData::SoftEarned},
    {Constants::kHardCurrencyId, &PlayerData::HardSpent, &PlayerData::HardEarned},
    {Constants::kZooCurrency, &PlayerData::ZooCurrencySpent, &PlayerData::ZooCurrencyEarned},
    {Constants::kWandsId, &PlayerData::WandsSpent, &PlayerData::WandsEarned},
};

}  // namespace

CurrencyCounters::CurrencyCounters(IWallet& wallet, PlayerDataProvider& player) : _wallet(wallet), _player(player) {
    wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) { CurrencyChangedHandler(id); });
}

void CurrencyCounters::Start() {
    _currencyValues.resize(std::size(kCountedCurrencies));
    SkipToNow();
}

void CurrencyCounters::SkipToNow() {
    for (size_t i = 0; i < _currencyValues.size(); ++i) {
        _currencyValues[i] = _wallet.GetCurrencyAmount(kCountedCurrencies[i].Id);
    }
}

void CurrencyCounters::CurrencyChangedHandler(const std::string& currencyId) {
    if (std::ranges::count(kCountedCurrencies, currencyId, &CountedCurrency::Id) == 0) return;
    for (size_t i = 0; i < _currencyValues.size(); ++i) {
        const CountedCurrency& currency = kCountedCurrencies[i];
        int amount = _wallet.GetCurrencyAmount(currency.Id);
        int64_t change = int64_t{amount} - std::exchange(_currencyValues[i], amount);
        if (change == 0) continue;
        int& counter = (*_player.Data).*(change < 0 ? currency.Spent : currency.Earned);
        counter = static_cast<int>(std::min<int64_t>(counter + std::abs(change), INT_MAX));
    }
}

}  // namespace game
