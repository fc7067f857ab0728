#pragma once

#include <memory>

#include "framework/rewards/reward_entry.h"

namespace game {

struct MainLiveOpsContext;
struct RewardObject;

// For what is paid at a fair's end because the player hadn't taken it: the currencies, and the items of their gift,
// which may be null. The fair's sources have left the board; one among the items becomes what is given for it then.
RewardEntries LastGifts(MainLiveOpsContext& game, RewardEntries paid, const std::shared_ptr<RewardObject>& gift);

}  // namespace game
