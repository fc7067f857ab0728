#pragma once

#include <deque>

#include "framework/rewards/reward_entry.h"
#include "map/positioning_utility.h"

namespace game {

enum class DropResult {
    NoPlace = 0,      // the player has been told so
    DroppedSome = 1,  // some rewards are on the board now; the others are left in the caller's list
    CanDropAll = 2,   // nothing is created yet: the caller must do it before the board changes
};

// How much of a list of rewards fits on the board.
struct DropRequest {
    DropResult Result = DropResult::NoPlace;
    RewardEntries PartialRewards;                // set for DroppedSome
    std::deque<ReservePositioning> Reservation;  // set for CanDropAll

    // Whether anything lands on the board now.
    bool HasDrop() const { return Result != DropResult::NoPlace; }
    // Whether this tap is done, and the source must stay.
    bool DropFinished() const { return Result != DropResult::CanDropAll; }
};

}  // namespace game
