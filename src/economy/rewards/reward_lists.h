#pragma once

#include <algorithm>
#include <string_view>

#include "framework/rewards/reward_entry.h"

// Functions for lists with one entry for each id, in the order in which the ids were added.
namespace game {

// Null when the list has no entry for the id.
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

// Entries never fall below 0.
inline void TakeFrom(RewardEntries& rewards, const RewardEntries& taken) {
    for (const RewardEntry& entry : taken) {
        if (RewardEntry* line = FindReward(rewards, entry.ResourceID)) line->Amount -= entry.Amount;
    }
    std::erase_if(rewards, [](const RewardEntry& line) { return line.Amount <= 0; });
}

}  // namespace game
