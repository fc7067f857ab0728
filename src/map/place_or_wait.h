#pragma once

namespace game {

class GameEntity;
class IMap;

// For an entity that is off the map and must not stay there. It takes the cell of its position, else the nearest empty
// ones; on a full board it waits, obstructed, at its position or as near to it as it has land.
void PlaceOrWait(IMap& map, GameEntity& entity, bool ignoreLockedAreas = false);

}  // namespace game
