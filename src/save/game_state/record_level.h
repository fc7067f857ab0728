#pragma once

#include "engine/time/date_time.h"

namespace game {

class GameState;
class IEntityCreator;
struct PersistentGameStateData;

// Brings a level's record up to date and empties the state's dirty collection. Only the entities named there and those
// with a running timer are converted; everything else is written anew.
void RecordLevel(PersistentGameStateData& record, GameState& state, IEntityCreator& creator, engine::DateTime localNow);

}  // namespace game
