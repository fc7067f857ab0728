#include "engine/strings/strings.h"
#include "save/sections/tutorial_data.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"
#include "support/game/tutorial_stage.h"

using namespace engine;
using namespace game;

STATE_KEY("tutorials", Passing) {
    Json states = Json::Object();
    const TutorialData& data = *run.Get<TutorialDataProvider>().Data;
    for (const auto& entry : data.TutorialEntries) states[entry->TutorialID] = "running";
    for (const std::string& id : data.FinishedTutorials) states[id] = "finished";
    return states;
}

STATE_KEY("tutorialHolds", Passing) {
    std::vector<std::string> holds = TutorialHolds(run);
    return holds.empty() ? "nothing" : Join(holds, "+");
}
