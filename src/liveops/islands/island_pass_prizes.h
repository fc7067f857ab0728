#pragma once

#include "framework/rewards/reward_entry.h"

namespace game {

class BattlePassProcessor;
class LiveOpsIslandProcessor;
struct LiveOpsIslandContext;

// What the player has reached in an island's pass and not taken when its week ends. That is his, but for what only the
// island has a use for.
class IslandPassPrizes {
public:
    IslandPassPrizes(const LiveOpsIslandProcessor& island, LiveOpsIslandContext& game) : _island(island), _game(game) {}

    RewardEntries Left() const;
    // Pays once.
    void HandOver() const;

private:
    BattlePassProcessor* Pass() const;
    RewardEntries WorthSomethingAtHome(RewardEntries prizes) const;

    const LiveOpsIslandProcessor& _island;
    LiveOpsIslandContext& _game;
};

}  // namespace game
