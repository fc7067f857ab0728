/*
 * Keeps an amount for each currency id and tells listeners about changes. Setting, adding and
 * removing check the amount first and then go through Store, which writes the new amount before it
 * sends any notice. TakeBack writes by itself, because it reports the change differently. Loading
 * replaces the whole map and reports neither gains nor spending.
 */
#include "save/wallet/player_wallet.h"

#include <algorithm>
#include <limits>

#include "engine/json/record_json.h"
#include "engine/records/define.h"
#include "save/wallet/amount_checks.h"

using namespace engine;

namespace game {

void PlayerWallet::SetCurrency(std::string_view currencyId, int amount) {
    amount_checks::RequireSettable(amount);
    Store(currencyId, amount);
}

void PlayerWallet::AddCurrency(std::string_view currencyId, int amount) {
    if (!amount_checks::ShouldAdd(amount)) return;
    // Caps the sum at the int maximum without overflowing. With 5 below the maximum held and 10 to
    // add, min picks the maximum minus 10, and adding 10 gives exactly the maximum.
    Store(currencyId, std::min(GetCurrencyAmount(currencyId), std::numeric_limits<int>::max() - amount) + amount);
}

void PlayerWallet::RemoveCurrency(std::string_view currencyId, int amount) {
    int held = GetCurrencyAmount(currencyId);
    if (amount_checks::ShouldRemove(amount, held)) Store(currencyId, held - amount);
}

void PlayerWallet::TakeBack(std::string_view currencyId, int amount) {
    int held = GetCurrencyAmount(currencyId);
    if (!amount_checks::ShouldRemove(amount, held)) return;
    const std::string id(currencyId);
    _currencies[id] = held - amount;
    CurrencyChanged(id);
    // Taking back 10 is reported as a gain of -10, where RemoveCurrency reports 10 spent.
    Gained(id, -amount);
}

bool PlayerWallet::HasEnough(std::string_view currencyId, int required) const {
    return GetCurrencyAmount(currencyId) >= required;
}

int PlayerWallet::GetCurrencyAmount(std::string_view currencyId) const {
    const int* amount = _currencies.Find(currencyId);
    return amount ? *amount : 0;
}

void PlayerWallet::Store(std::string_view currencyId, int amount) {
    const std::string id(currencyId);
    // The difference of two ints may not fit an int, so it is taken in 64 bits. Going from 50 to
    // 20 gives -30, reported as 30 spent; storing an equal amount sends only CurrencyChanged.
    const int64_t change = int64_t{amount} - std::exchange(_currencies[id], amount);
    CurrencyChanged(id);
    if (change > 0) Gained(id, static_cast<int>(change));
    if (change < 0) Spent(id, static_cast<int>(-change));
}

std::string PlayerWallet::GetData() { return ToJson(_currencies); }

void PlayerWallet::SetData(std::string_view jsonData) {
    // Listeners may change the wallet, so a copy is walked.
    const auto loaded = FromJson<decltype(_currencies)>(jsonData);
    _currencies = loaded;
    for (const auto& [currencyId, amount] : loaded) CurrencyChanged(currencyId);
}

}  // namespace game
