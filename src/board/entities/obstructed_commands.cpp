#include "board/entities/obstructed_commands.h"

#include "engine/records/define.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::AddEntityToObstructedCommand)
DEFINE_RECORD(game::RemoveEntityFromObstructedCommand)
