#pragma once

#include <vector>

#include "framework/rewards/reward_entry.h"
#include "tutorial/actions/extended_tutorial_action.h"

namespace game::tutorial {

// The base of the kinds that hand out what a lesson spends.
struct GrantAction : ExtendedTutorialAction {
protected:
    // Into the wallet, never onto the board. The next save takes it along, together with the tutorial's data.
    void Grant(std::vector<RewardEntry> resources, std::string source = {}) const;
    void FlyToPlayerPanel(const std::vector<RewardEntry>& resources) const;
};

}  // namespace game::tutorial
