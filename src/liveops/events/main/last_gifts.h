#pragma once

#include <memory>

#include "framework/rewards/reward_entry.h"

namespace game {

struct MainLiveOpsContext;
struct RewardObject;

// Lists what was paid at the end of an event because the player hadn't claimed it: the currencies in "paid", and the
// items of the gift, which may be null. The event's sources are replaced by what is given for them, as on the board.
RewardEntries LastGifts(MainLiveOpsContext& game, RewardEntries paid, const std::shared_ptr<RewardObject>& gift);

}  // namespace game
