/*
 * Describes tutorials in three keys: which ones run or are finished, by what they currently hold
 * the player, and which entities their hands indicate. Each key is built anew from the save, the
 * live views and the current scene, so nothing is cached here.
 */
#include "engine/scene/object.h"
#include "engine/scene/scenes.h"
#include "engine/strings/strings.h"
#include "map/i_map.h"
#include "save/sections/tutorial_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"
#include "support/game/tutorial_stage.h"
#include "tutorial/helper/hand_demonstration.h"
#include "tutorial/helper/tutorial_marker.h"

using namespace engine;
using namespace game;

STATE_KEY("tutorials", Passing) {
    Json states = Json::Object();
    const TutorialData& data = *run.Get<TutorialDataProvider>().Data;
    for (const auto& entry : data.TutorialEntries) states[entry->TutorialID] = "running";
    // Comes second, so that an id which is in both lists is reported as finished.
    for (const std::string& id : data.FinishedTutorials) states[id] = "finished";
    return states;
}

STATE_KEY("tutorialHolds", Passing) {
    std::vector<std::string> holds = TutorialHolds(run);
    return holds.empty() ? "nothing" : Join(holds, "+");
}

// The things at which hands on the board point, for a tutorial, a search or an item that blocks a way.
STATE_KEY("pointedAt", Passing) {
    Json::List ids;
    for (const Ref<GameEntityView>& view : run.Get<GameState>().SpawnedViews) {
        // These hands hang below the view of their entity; drag demonstrations have to be resolved
        // by position instead.
        if (view && view->Owner().GetBelow<TutorialMarker>()) ids.push_back(view->Entity->Id());
    }
    for (const TutorialEntityView* drag : Scenes::Current().AllComponents<TutorialEntityView>()) {
        const auto& map = run.Get<IMap>();
        // Nothing for a drag that begins over closed land.
        const auto cell = map.GetCellIndexByWorldPosition(drag->DefaultPosition(), true);
        // Lists what is dragged, not its target; an empty cell adds nothing.
        if (EntityPtr dragged = cell ? map.GetEntityOnCell(*cell) : nullptr) ids.push_back(dragged->Id());
    }
    return ids;
}
