#pragma once

#include <deque>

#include "framework/rewards/reward_entry.h"
#include "map/positioning_utility.h"

namespace game {

enum class DropResult {
    NoPlace = 0,      // the player has been told
    DroppedSome = 1,  // those are on the board already; the rest stays in the caller's list
    CanDropAll = 2,   // nothing is created yet: the caller does that, before the board changes
};

// How much of a list of rewards fits on the board.
struct DropRequest {
    DropResult Result = DropResult::NoPlace;
    RewardEntries PartialRewards;                // of DroppedSome
    std::deque<ReservePositioning> Reservation;  // of CanDropAll

    // Something lands now.
    bool HasDrop() const { return Result != DropResult::NoPlace; }
    // It is over for this tap, and the source must stay.
    bool DropFinished() const { return Result != DropResult::CanDropAll; }
};

}  // namespace game
