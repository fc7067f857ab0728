#include "runner/scenario.h"
#include "save/sections/quests_data.h"
#include "simulation/game_state.h"

STEP("past quest") {
    scenario.Run.Get<game::QuestsDataProvider>().Data.GetOrCreate().ProgressData.FinishedQuestIDs.push_back(
        step.Word());
    scenario.Run.Get<game::GameState>().IsDirty = true;
    scenario.Run.Frames(1);
}
