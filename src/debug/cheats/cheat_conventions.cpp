/*
 * Turns the text typed into cheats into rewards and map cells, and builds the analytics data that
 * marks a currency change as a cheat.
 */
#include "debug/cheats/cheat_conventions.h"

#include "engine/log/log.h"
#include "engine/strings/strings.h"
#include "map/i_map.h"

namespace game {

using namespace engine;

CurrencyEventData CheatEventData(bool isAdded) {
    return {.IsAdded = isAdded, .Action = std::string(kCheatsAction), .Source = "cheats_popup"};
}

RewardEntry ParseCheatEntry(std::string_view entry) {
    std::vector<std::string> parts = Split(entry, ':');
    // "berry_1" and "berry_1:x" both give one berry_1. Parts after the second are ignored.
    return {parts[0], parts.size() > 1 ? ParseNumber<int>(parts[1]).value_or(1) : 1};
}

std::vector<Vector2Int> ParseCheatCells(std::string_view input, const IMap& map) {
    std::vector<Vector2Int> cells;
    for (const std::string& entry : Split(input, ';')) {
        std::vector<std::string> parts = Split(entry, ':');
        // Makes sure that parts[1] exists for an entry such as "4". It also cuts "4:5:6" down to
        // "4:5".
        parts.resize(2);
        std::optional<int> x = ParseNumber<int>(parts[0]), y = ParseNumber<int>(parts[1]);
        // The map is asked only after both numbers were read. A bad entry doesn't stop the ones
        // after it.
        if (x && y && map.IsCellExist({*x, *y})) {
            cells.push_back({*x, *y});
        } else {
            LogError("Unknown position: " + entry);
        }
    }
    return cells;
}

}  // namespace game
