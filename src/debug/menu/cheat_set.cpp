/*
 * Counts the running tasks of a cheat page and marks the game state for saving.
 */
#include "debug/menu/cheat_set.h"

#include "engine/log/log.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void CheatSet::Note(std::string text) { LogError(std::move(text), kNoteContext); }

void CheatSet::AskForSave() {
    if (auto* state = SceneContainer::Find<GameState>()) state->IsDirty = true;
}

Task<> CheatSet::Count(Task<> task) {
    struct Running {
        Ref<CheatSet> Set;
        // The destructor also runs when the task throws, so a failed cheat doesn't leave the page
        // busy.
        ~Running() {
            if (Set) --Set->_runningTasks;
        }
    } running{this};
    ++_runningTasks;
    co_await task;
    // Execute asks for a save when the task has only been started; this covers changes made in
    // later frames.
    AskForSave();
}

}  // namespace game
