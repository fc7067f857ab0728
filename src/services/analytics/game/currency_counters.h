#pragma once

#include <string_view>

#include "engine/scene/ref.h"

namespace game {

class IWallet;
class PlayerDataProvider;

// Adds up what the player has earned and spent of the five main currencies.
class CurrencyCounters : public engine::Tracked {
public:
    CurrencyCounters(IWallet& wallet, PlayerDataProvider& player) : _wallet(wallet), _player(player) {}

    // Nothing counts before this.
    void Start();

private:
    enum class Total { Earned, Spent };
    void Add(Total total, std::string_view currencyId, int amount);

    IWallet& _wallet;
    PlayerDataProvider& _player;
};

}  // namespace game
