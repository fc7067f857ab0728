#pragma once

#include <memory>

#include "engine/collections/ordered_map.h"
#include "save/store/i_save_data_provider.h"
#include "save/wallet/i_core_wallet.h"

namespace game {
class IInventory;
class WalletCurrencyData;
}  // namespace game

namespace game::core {

// The rules of the framework's wallets, which differ only in where they keep the amounts.
class WalletBase : public IWallet {
public:
    void SetCurrency(std::string_view currencyId, const engine::BigInteger& amount) override;
    void AddCurrency(std::string_view currencyId, const engine::BigInteger& amount) override;
    void RemoveCurrency(std::string_view currencyId, const engine::BigInteger& amount) override;
    bool HasEnough(std::string_view currencyId, const engine::BigInteger& required) const override;

private:
    virtual void Store(std::string_view currencyId, engine::BigInteger amount) = 0;
    void Change(std::string_view currencyId, engine::BigInteger amount);
};

// Keeps each currency as an item of the inventory. A currency's first amount needs an unlocked inventory.
class InventoryWallet : public WalletBase {
public:
    explicit InventoryWallet(IInventory& inventory) : _inventory(inventory) {}

    // Added with the amount 0 when it is new.
    std::shared_ptr<WalletCurrencyData> GetCurrency(std::string_view currencyId);
    engine::BigInteger GetCurrencyAmount(std::string_view currencyId) const override;

private:
    void Store(std::string_view currencyId, engine::BigInteger amount) override;

    IInventory& _inventory;
};

// Has a section of its own, under the same key as the game's wallet. So only one of the two can be bound.
class PlayerWallet : public WalletBase, public ISaveDataProvider {
public:
    engine::BigInteger GetCurrencyAmount(std::string_view currencyId) const override;

    std::string_view Key() const override { return "WALLET"; }
    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    void Store(std::string_view currencyId, engine::BigInteger amount) override;

    engine::OrderedMap<std::string, engine::BigInteger> _currencies;
};

}  // namespace game::core
