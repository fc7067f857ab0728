#pragma once

#include <string>
#include <vector>

#include "engine/scene/ref.h"

namespace game {

class IWallet;
class PlayerDataProvider;

// Keeps the player's spent and earned counters of the five main currencies in step with the wallet.
class CurrencyCounters : public engine::Tracked {
public:
    CurrencyCounters(IWallet& wallet, PlayerDataProvider& player);

    // Nothing counts before this.
    void Start();
    // Takes the wallet's amounts as seen, without counting them.
    void SkipToNow();

private:
    void CurrencyChangedHandler(const std::string& currencyId);

    IWallet& _wallet;
    PlayerDataProvider& _player;
    std::vector<int> _currencyValues;
};

}  // namespace game
