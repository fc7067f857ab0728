#include "save/wallet/core_wallets.h"

#include "engine/json/record_json.h"
#include "engine/records/define.h"
#include "save/wallet/amount_checks.h"
#include "save/wallet/i_inventory.h"

using namespace engine;

namespace game::core {

void WalletBase::SetCurrency(std::string_view currencyId, const BigInteger& amount) {
    amount_checks::RequireSettable(amount);
    if (amount.IsZero()) return LogWarning("You trying to set 0");
    Change(currencyId, amount);
}

void WalletBase::AddCurrency(std::string_view currencyId, const BigInteger& amount) {
    if (amount_checks::ShouldAdd(amount)) Change(currencyId, GetCurrencyAmount(currencyId) + amount);
}

void WalletBase::RemoveCurrency(std::string_view currencyId, const BigInteger& amount) {
    BigInteger held = GetCurrencyAmount(currencyId);
    if (amount_checks::ShouldRemove(amount, held)) Change(currencyId, held - amount);
}

bool WalletBase::HasEnough(std::string_view currencyId, const BigInteger& required) const {
    return GetCurrencyAmount(currencyId) >= required;
}

void WalletBase::Change(std::string_view currencyId, BigInteger amount) {
    Store(currencyId, std::move(amount));
    OnCurrencyChanged(std::string(currencyId));
}

std::shared_ptr<WalletCurrencyData> InventoryWallet::GetCurrency(std::string_view currencyId) {
    if (auto currency = _inventory.Get<WalletCurrencyData>(currencyId)) return currency;
    auto currency = std::make_shared<WalletCurrencyData>();
    currency->Id = currencyId;
    _inventory.Add(currency);
    return currency;
}

BigInteger InventoryWallet::GetCurrencyAmount(std::string_view currencyId) const {
    auto currency = _inventory.Get<WalletCurrencyData>(currencyId);
    return currency ? currency->Amount : BigInteger();
}

void InventoryWallet::Store(std::string_view currencyId, BigInteger amount) {
    GetCurrency(currencyId)->Amount = std::move(amount);
}

BigInteger PlayerWallet::GetCurrencyAmount(std::string_view currencyId) const {
    const BigInteger* amount = _currencies.Find(currencyId);
    return amount ? *amount : BigInteger();
}

void PlayerWallet::Store(std::string_view currencyId, BigInteger amount) {
    _currencies[currencyId] = std::move(amount);
}

std::string PlayerWallet::GetData() { return ToJson(_currencies); }

void PlayerWallet::SetData(std::string_view jsonData) {
    const auto loaded = FromJson<decltype(_currencies)>(jsonData);
    _currencies = loaded;
    for (const auto& [currencyId, amount] : loaded) OnCurrencyChanged(currencyId);
}

}  // namespace game::core
