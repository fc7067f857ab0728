/*
 * Holds the player's currencies in one map, and offers them both as a wallet and as a section of
 * the save that is written and read as JSON.
 */
#pragma once

#include "engine/collections/ordered_map.h"
#include "save/store/i_save_data_provider.h"
#include "save/wallet/i_wallet.h"

namespace game {

// The game's currencies, and their section of the save.
class PlayerWallet : public IWallet, public ISaveDataProvider {
public:
    static constexpr std::string_view kKey = "WALLET";

    void SetCurrency(std::string_view currencyId, int amount) override;
    void AddCurrency(std::string_view currencyId, int amount) override;
    void RemoveCurrency(std::string_view currencyId, int amount) override;
    void TakeBack(std::string_view currencyId, int amount) override;
    bool HasEnough(std::string_view currencyId, int required) const override;
    // A currency that was never stored counts as 0.
    int GetCurrencyAmount(std::string_view currencyId) const override;
    // Also true for a stored currency whose amount is 0, so it doesn't tell whether the player can
    // pay.
    bool HasCurrency(std::string_view currencyId) const override { return _currencies.Contains(currencyId); }
    // Sends the notice without touching the amount.
    void CurrencyChanged(const std::string& currencyId) { OnCurrencyChanged(currencyId); }

    std::string_view Key() const override { return kKey; }
    std::string GetData() override;
    // Reports every loaded currency as changed.
    void SetData(std::string_view jsonData) override;

private:
    // Writes the amount as given, so callers check it and work out the new total beforehand.
    void Store(std::string_view currencyId, int amount);

    engine::OrderedMap<std::string, int> _currencies;
};

}  // namespace game
