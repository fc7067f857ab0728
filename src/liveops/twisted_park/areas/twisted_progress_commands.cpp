/*
 * Defines the records of the progress commands; their behaviour stays in the header, where the
 * handler template needs to see it.
 */
#include "liveops/twisted_park/areas/twisted_progress_commands.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"

DEFINE_RECORD(game::UnlockTwistedLevelAreaCommand)
DEFINE_RECORD(game::LockTwistedLevelAreaCommand)
DEFINE_RECORD(game::ClearCurrentHealedAreasCountCommand)
DEFINE_RECORD(game::ShowAreaHealCommand)
DEFINE_RECORD(game::ShowAreaRevealCommand)
DEFINE_RECORD(game::ShowNextAreaToHealCommand)
