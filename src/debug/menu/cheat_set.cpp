#include "debug/menu/cheat_set.h"

#include "engine/log/log.h"

namespace game {

using namespace engine;

void CheatSet::Note(std::string text) { LogError(std::move(text), kNoteContext); }

Task<> CheatSet::Count(Task<> task) {
    struct Running {
        Ref<CheatSet> Set;
        ~Running() {
            if (Set) --Set->_runningTasks;
        }
    } running{this};
    ++_runningTasks;
    co_await task;
}

}  // namespace game
