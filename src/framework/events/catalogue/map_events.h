#pragma once

#include <memory>
#include <string>

#include "framework/events/game_event.h"

// Map, areas and levels.
namespace game {

class Area;

struct AreaRevealedEvent : GameEvent<std::shared_ptr<Area>> {};
struct AreaUnlockedEvent : GameEvent<std::shared_ptr<Area>> {};
struct AreaCellsUnlocked : GameEvent<int> {};           // area index
struct LevelFreeCellsChangedEvent : GameEvent<int> {};  // free cells count
struct LevelLoadedEvent : GameEvent<std::string> {};    // level id

}  // namespace game
