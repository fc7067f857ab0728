#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/math/vector.h"
#include "framework/rewards/reward_entry.h"
#include "services/analytics/currency_event_data.h"

namespace game {

// What the cheats of all features have in common. In their texts, ";" separates entries, and ":" the parts of one.
inline constexpr std::string_view kCheatsAction = "cheats";

CurrencyEventData CheatEventData(bool isAdded);

// Reads "berry_1:3". If the amount is missing or not a number, it is 1.
RewardEntry ParseCheatEntry(std::string_view entry);

class IMap;
// Reads "4:5;4:6". Cells that aren't on the map are logged and left out.
std::vector<engine::Vector2Int> ParseCheatCells(std::string_view input, const IMap& map);

}  // namespace game
