/*
 * Holds final main chain rewards to exactly one reward with a count of 1; the other reward types
 * pass unchecked.
 */
#include "save/config/liveops/island_configs.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"

namespace game {

using namespace engine;

bool LiveOpsIslandRewardConfig::Validate(const ConfigsById&) const {
    if (RewardType != LiveOpsRewardType::FinalMainChain) return true;
    if (RewardIDs.size() != 1 || RewardCounts.size() != 1) {
        // The longer list is reported, so two ids with one count give 2.
        LogError(Format("[LiveOps Islands] expected one final reward, but has {0}",
                        std::max(RewardIDs.size(), RewardCounts.size())));
        return false;
    }
    // Index 0 exists here, because the size check has already returned for empty lists.
    if (RewardCounts[0] != 1) {
        LogError(
            Format("[LiveOps Islands] Expected reward count = 1 for final chain reward (now {0})", RewardCounts[0]));
        return false;
    }
    return true;
}

}  // namespace game
