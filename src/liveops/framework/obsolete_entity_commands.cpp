#include "liveops/framework/obsolete_entity_commands.h"

#include "engine/records/define.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::CalculateEntityObsoleteRewardsCommand)
DEFINE_RECORD(game::ReplaceObsoleteEntityCommand)
