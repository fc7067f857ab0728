#pragma once

#include <span>
#include <string>
#include <string_view>

#include "engine/collections/function_ref.h"
#include "framework/rewards/reward_entry.h"

namespace game {

// What a sign tells of a price in several things: the first that he lacks, with its own count, or the first if he has
// all. Their sum beside one picture would tell of a thing that he has.
struct PriceSign {
    std::string ResourceID;
    int Owned = 0;  // up to what is needed
    int Needed = 0;

    static PriceSign Of(std::span<const RewardEntry> price, engine::FunctionRef<int(std::string_view)> ownedOf);
    bool IsPaid() const { return Owned >= Needed; }
    // Nothing to pay is all paid.
    float Share() const { return Needed == 0 ? 1 : static_cast<float>(Owned) / static_cast<float>(Needed); }
};

}  // namespace game
