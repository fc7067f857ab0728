#pragma once

#include <vector>

#include "engine/math/vector.h"

namespace game {

class GameState;
class IConfigManager;
class IMap;
struct MergeData;

// An origin for each item that an undo brings back, around the merge. Empty unless all of them find room.
std::vector<engine::Vector2Int> FindUndoCells(const MergeData& merge, const IMap& map, const GameState& state,
                                              const IConfigManager& configs);

}  // namespace game
