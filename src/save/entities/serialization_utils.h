#pragma once

#include <string>
#include <string_view>

#include "framework/rewards/reward_entry.h"

namespace game {

// A list of rewards as one text: "Soft:5,Hard:1".
std::string RewardEntriesEncode(const RewardEntries& rewards);
// Throws a DataError for a piece without an amount.
RewardEntries RewardEntriesDecode(std::string_view text);

}  // namespace game
