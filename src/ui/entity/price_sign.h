#pragma once

#include <span>
#include <string>
#include <string_view>

#include "engine/collections/function_ref.h"
#include "framework/rewards/reward_entry.h"

namespace game {

// What a sign shows of a price in several things: the first one that the player lacks, with its count, or the first one
// if he has all. It has room for one picture, so it can't show the sum.
struct PriceSign {
    std::string ResourceID;
    int Owned = 0;  // at most what is needed
    int Needed = 0;

    static PriceSign Of(std::span<const RewardEntry> price, engine::FunctionRef<int(std::string_view)> ownedOf);
    bool IsPaid() const { return Owned >= Needed; }
    // 1 when nothing is needed.
    float Share() const { return Needed == 0 ? 1 : static_cast<float>(Owned) / static_cast<float>(Needed); }
};

}  // namespace game
