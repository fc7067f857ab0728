#pragma once

#include <vector>

#include "engine/math/vector.h"

namespace game {

class GameState;
class IConfigManager;
class IMap;
struct MergeData;

// Finds a cell near the merge for each item that an undo brings back. Empty unless all of them fit.
std::vector<engine::Vector2Int> FindUndoCells(const MergeData& merge, const IMap& map, const GameState& state,
                                              const IConfigManager& configs);

}  // namespace game
