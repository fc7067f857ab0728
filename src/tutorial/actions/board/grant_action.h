#pragma once

#include <vector>

#include "framework/rewards/reward_entry.h"
#include "tutorial/actions/extended_tutorial_action.h"

namespace game::tutorial {

// The base of the kinds that give the player what he needs for a lesson.
struct GrantAction : ExtendedTutorialAction {
protected:
    // Everything goes into the wallet, never onto the board. It is saved together with the tutorial's data, so that a
    // restart doesn't pay twice.
    void Grant(std::vector<RewardEntry> resources, std::string source = {}) const;
    void FlyToPlayerPanel(const std::vector<RewardEntry>& resources) const;
};

}  // namespace game::tutorial
