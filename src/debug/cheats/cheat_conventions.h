#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/math/vector.h"
#include "framework/rewards/reward_entry.h"
#include "services/analytics/currency_event_data.h"

namespace game {

// What the cheats of all features have in common. In their texts ";" parts the entries and ":" the parts of one.
inline constexpr std::string_view kCheatsAction = "cheats";

CurrencyEventData CheatEventData(bool isAdded);

// "berry_1:3". An amount that is missing or no number is 1.
RewardEntry ParseCheatEntry(std::string_view entry);

class IMap;
// "4:5;4:6". What is no cell of the map is logged and left out.
std::vector<engine::Vector2Int> ParseCheatCells(std::string_view input, const IMap& map);

}  // namespace game
