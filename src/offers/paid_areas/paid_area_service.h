#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/collections/ordered_map.h"
#include "engine/math/vector.h"

namespace game {

class Area;
class GameState;

class PaidAreaService {
public:
    explicit PaidAreaService(GameState& state) : _state(state) {}

    // By the id of its config; null when the loaded map has none.
    std::shared_ptr<Area> GetArea(std::string_view areaId) const;

private:
    const GameState& _state;
};

// Counts what stands on an area. A large item counts once for each of its cells.
struct PaidAreaTotalRewardsInfo {
    explicit PaidAreaTotalRewardsInfo(const Area& area);

    int CellCount = 0;
    engine::OrderedMap<std::string, int> Rewards;
};

}  // namespace game
