#include "board/areas/reveal_level_area_command.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::RevealLevelAreaCommand)
