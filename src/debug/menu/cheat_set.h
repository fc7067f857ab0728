#pragma once

#include <string>

#include "engine/container/container.h"
#include "engine/container/scene_container.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"

namespace game {

// The base of every class whose methods the debug menu offers; cheat_page.h shows one.
class CheatSet : public engine::Tracked {
public:
    // The context of the log's errors that only tell something.
    static constexpr std::string_view kNoteContext = "cheat note";

    // Whether a cheat that takes several frames is under way.
    bool IsBusy() const { return _runningTasks > 0; }
    // Lets such a cheat go on unattended.
    void Start(engine::Task<> task) { Count(std::move(task)).Forget(); }
    // After every cheat. An entity that one has changed must be marked all the same.
    static void AskForSave();

protected:
    // Of the game's scene. A missing one ends the cheat with an exception.
    template <class T>
    static T& Service() {
        if (T* service = engine::SceneContainer::Find<T>()) return *service;
        throw engine::ContainerError("This cheat needs a " + engine::kTypeKey<T>.Name() + ", which the game lacks.");
    }

    // Logs as an error, which a tester's console always shows; unlike LogError it fails no scenario.
    static void Note(std::string text);

private:
    engine::Task<> Count(engine::Task<> task);

    int _runningTasks = 0;
};

}  // namespace game
