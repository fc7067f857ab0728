#pragma once

#include "engine/strings/format.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/config/config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "support/game/game_run.h"
#include "support/second_level.h"

// Goes to a shipped event island ("cloud") at the start of its week.
inline const game::ExpeditionConfig& SailToIsland(GameRun& run, const char* name, int daysUntilItsWeek) {
    run.Get<game::MapLevelDataProvider>().Data->Level = 12;
    run.Clock.Move(engine::TimeSpan::FromDays(daysUntilItsWeek));
    run.Frames(2);
    run.Get<game::ILiveOpsesService>().Activate(engine::Format("island_{0}", name));
    const auto& island =
        *run.Get<game::IConfigManager>().Get<game::ExpeditionConfig>(engine::Format("expedition_{0}", name));
    SwitchLevel(run, island.LevelId);
    return island;
}
