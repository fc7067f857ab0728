#pragma once

#include <algorithm>
#include <string_view>

#include "framework/rewards/reward_entry.h"

// Lists that hold one line for an id, in the order in which the ids came.
namespace game {

// Null when the id has no line.
inline RewardEntry* FindReward(RewardEntries& rewards, std::string_view id) {
    auto found = std::ranges::find(rewards, id, &RewardEntry::ResourceID);
    return found != rewards.end() ? &*found : nullptr;
}

inline void SumInto(RewardEntries& rewards, const RewardEntry& added) {
    if (RewardEntry* line = FindReward(rewards, added.ResourceID)) {
        line->Amount += added.Amount;
    } else {
        rewards.push_back(added);
    }
}

inline void SumInto(RewardEntries& rewards, const RewardEntries& added) {
    for (const RewardEntry& entry : added) SumInto(rewards, entry);
}

}  // namespace game
