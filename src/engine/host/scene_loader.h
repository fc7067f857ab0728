#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/container/scene_container.h"
#include "engine/events/event.h"
#include "engine/tasks/task.h"

namespace engine {

class Scene;
class Template;

// A scene that is being loaded.
struct SceneLoad {
    static constexpr float kReady = 0.9f;

    // Rises to kReady, waits there for permission to activate the scene, and is 1 when the scene is active.
    float Progress = 0;
    bool MayActivate = true;
    bool IsDone() const { return Progress >= 1; }
    // Ends when the scene is active. Fails when loading fails.
    Task<> Finished = DoneTask();
};

// Loads scenes from content/templates/Scenes/<name>.xml, each with its own container.
class SceneLoader {
public:
    using Installer = std::function<void(Container&)>;

    explicit SceneLoader(Container& project) : _project(project) {}
    ~SceneLoader();

    // Sets the function that fills the container of a scene. A scene without one only sees the project's bindings.
    void SetInstaller(const std::string& name, Installer installer) { _installers[name] = std::move(installer); }

    // Loads a scene in this order: the container with its eager instances, injection of the scene's components,
    // OnCreated and OnEnabled, Loaded, the container's start-up callbacks.
    Scene& LoadNow(const std::string& name);
    // Does the same over the next frames, while the loaded scenes stay.
    std::shared_ptr<SceneLoad> Load(std::string name, bool mayActivate = true);
    // In the next frame, destroys the scene's objects, then its container.
    Task<> Unload(std::string name);

    // Null for a scene that wasn't loaded here.
    Container* ContainerOf(const Scene& scene) const;
    Container& Project() const { return _project; }

    Event<Scene&> Loaded;

private:
    struct Context {
        Ref<Scene> Owner;
        std::unique_ptr<SceneContainer> Services;
    };

    Scene& Run(const std::string& name, const Template& source);
    Task<> LoadOverFrames(std::string name, std::shared_ptr<SceneLoad> load);
    void End(Scene& scene);

    Container& _project;
    std::map<std::string, Installer> _installers;
    std::vector<Context> _contexts;
};

}  // namespace engine
