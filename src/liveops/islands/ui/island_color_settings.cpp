/*
 * Defines the records behind the event islands' colour settings and their list by map.
 */
#include "liveops/islands/ui/island_color_settings.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::LiveOpsIslandColorSettings)
DEFINE_RECORD(game::LiveOpsIslandColorMapLevelSettings::IslandColors)
DEFINE_RECORD(game::LiveOpsIslandColorMapLevelSettings)
