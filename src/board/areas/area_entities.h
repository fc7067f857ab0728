#pragma once

#include <memory>

#include "simulation/entities/entity_ptr.h"

namespace game {

class Area;
class GameState;
class IMap;

// The entities whose origin cell belongs to the area, in the order of the game state.
Entities EntitiesOfArea(const GameState& state, const IMap& map, int areaIndex);
// Null, with an error in the log, when the level has no such area.
std::shared_ptr<Area> FindAreaOrReport(const GameState& state, int areaIndex);

}  // namespace game
