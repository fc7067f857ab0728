#include "board/areas/spawn_level_area_entities_command.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::SpawnLevelAreaEntitiesCommand)
