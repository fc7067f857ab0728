/*
 * Holds the definitions behind the RECORD lines of the saved level's structs, and instantiates the
 * value type for the list of levels.
 */
#include "save/game_state/persistent_game_state_data.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::PersistentLevelAreaData)
DEFINE_RECORD(game::PersistentWorkerData)
DEFINE_RECORD(game::PersistentSuperWorkerTasksData)
DEFINE_RECORD(game::PersistentRewardObjectData)
DEFINE_RECORD(game::PersistentEntitySpawnRequest)
DEFINE_RECORD(game::PersistentGameStateData)

template const engine::ValueType& engine::ValueTypeOf<game::PersistentGameStates>();
