#pragma once

#include <string>

#include "engine/container/container.h"
#include "engine/container/scene_container.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"

namespace game {

// The base of all classes with entries in the debug menu. See the example in cheat_page.h.
class CheatSet : public engine::Tracked {
public:
    // The context of errors in the log that only inform the tester.
    static constexpr std::string_view kNoteContext = "cheat note";

    // Whether a cheat is still running. Some take several frames.
    bool IsBusy() const { return _runningTasks > 0; }
    // Runs a task without waiting for it.
    void Start(engine::Task<> task) { Count(std::move(task)).Forget(); }
    // Called after every cheat. Changed entities must be marked in addition to this.
    static void AskForSave();

protected:
    // A service in the game's scene. If it doesn't exist, an exception ends the cheat.
    template <class T>
    static T& Service() {
        if (T* service = engine::SceneContainer::Find<T>()) return *service;
        throw engine::ContainerError("This cheat needs a " + engine::kTypeKey<T>.Name() + ", which the game lacks.");
    }

    // Logs this as an error, because a tester's console always shows errors. Unlike LogError, it doesn't make a
    // scenario fail.
    static void Note(std::string text);

private:
    engine::Task<> Count(engine::Task<> task);

    int _runningTasks = 0;
};

}  // namespace game
