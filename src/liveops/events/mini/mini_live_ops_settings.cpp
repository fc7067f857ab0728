#include "liveops/events/mini/mini_live_ops_settings.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::MiniLiveOpsDecorData)
DEFINE_RECORD(game::MiniLiveOpsSettings)
