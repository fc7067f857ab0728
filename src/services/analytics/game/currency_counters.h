#pragma once

#include <string_view>

#include "engine/scene/ref.h"

namespace game {

class IWallet;
class PlayerDataProvider;

// Counts how much the player has earned and spent of the five main currencies.
class CurrencyCounters : public engine::Tracked {
public:
    CurrencyCounters(IWallet& wallet, PlayerDataProvider& player) : _wallet(wallet), _player(player) {}

    // Nothing is counted before this call.
    void Start();

private:
    enum class Total { Earned, Spent };
    void Add(Total total, std::string_view currencyId, int amount);

    IWallet& _wallet;
    PlayerDataProvider& _player;
};

}  // namespace game
