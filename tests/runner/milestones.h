#pragma once

#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/time/time_span.h"
#include "engine/time/world_clock.h"

class GameRun;

// Records when a player first reached each level, area and house of the home island, finished each quest, and made each
// order and goods, since the start of the scenario. Also records the windows that were shown.
class Milestones {
public:
    void Look(GameRun& run);
    // "level 7", "area 9", "house_dairy", "order_juice", "goods_bun"; null before that.
    const engine::TimeSpan* ReachedAfter(std::string_view name) const;
    // "level 2 1 min, house_bakery 7 min, level 12 day 3; windows: Harbor, Help"
    std::string ToText() const;
    // "level 12, order_juice": what the player has reached since the last call.
    std::string News();

private:
    void Note(std::string name);

    engine::DateTime _start = engine::UtcNow();
    std::vector<std::pair<std::string, engine::TimeSpan>> _reached;
    size_t _told = 0;  // the number of those that News has returned
    std::set<std::string> _windows;
};
