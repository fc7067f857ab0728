/*
 * Defines the records for the battle pass decor settings.
 */
#include "features/progression/battle_pass/battle_pass_settings.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::BattlePassDecorData)
DEFINE_RECORD(game::BattlePassSettings)
