/*
 * Registers the basic config records and the Google Sheet settings with the record system.
 */
#include "engine/math/vector_text.h"
#include "save/config/base_game_config.h"
#include "save/config/define_config.h"
#include "save/config/google_sheet_config.h"
#include "save/config/meta_config.h"

// These two names are spelled out, so renaming the C++ class doesn't change them.
DEFINE_NAMED_RECORD(game::EntityWithId, "GameFramework.Core.Configs.EntityWithId")
DEFINE_NAMED_RECORD(game::MetaConfig, "GameFramework.Core.Configs.MetaConfig")
DEFINE_CONFIG(BaseGameConfig)
DEFINE_CONFIG(ResourceConfig)

DEFINE_RECORD(game::GoogleSheetConfig::ConfigEnvironment)
DEFINE_RECORD(game::GoogleSheetConfig)
