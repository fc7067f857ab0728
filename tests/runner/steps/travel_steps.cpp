#include "map/levels/i_map_loading_queue_service.h"
#include "runner/scenario.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/game_state.h"

STEP("level") {
    scenario.Run.Get<game::MapLevelDataProvider>().Data->Level = step.Integer();
    scenario.Run.Get<game::GameState>().IsDirty = true;
    scenario.Run.Frames(1);
}

STEP("travel") { scenario.Run.Get<game::IMapLoadingQueueService>().Load(step.Word()).Forget(); }
