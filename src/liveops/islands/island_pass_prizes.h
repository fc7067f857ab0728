#pragma once

#include "framework/rewards/reward_entry.h"

namespace game {

class BattlePassProcessor;
class LiveOpsIslandProcessor;
struct LiveOpsIslandContext;

// What the player has reached in an island's pass, but not claimed, when the event ends. He gets it, except what is
// only of use on the island.
class IslandPassPrizes {
public:
    IslandPassPrizes(const LiveOpsIslandProcessor& island, LiveOpsIslandContext& game) : _island(island), _game(game) {}

    RewardEntries Left() const;
    // Pays only once.
    void HandOver() const;

private:
    BattlePassProcessor* Pass() const;
    RewardEntries WorthSomethingAtHome(RewardEntries prizes) const;

    const LiveOpsIslandProcessor& _island;
    LiveOpsIslandContext& _game;
};

}  // namespace game
