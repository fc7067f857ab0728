#include "engine/host/scene_loader.h"

#include <algorithm>

#include "engine/scene/scenes.h"
#include "engine/scene/template.h"
#include "engine/tasks/wait.h"

namespace engine {
namespace {

std::unique_ptr<Template> SceneTemplate(const std::string& name) { return TemplateRef("Scenes/" + name).LoadOnce(); }

}  // namespace

SceneLoader::~SceneLoader() {
    while (!_contexts.empty()) _contexts.pop_back();
}

Scene& SceneLoader::LoadNow(const std::string& name) { return Run(name, *SceneTemplate(name)); }

Scene& SceneLoader::Run(const std::string& name, const Template& source) {
    Scene& scene = Scenes::Current().Add(name);
    Container& services = *_contexts.emplace_back(Context{scene, std::make_unique<SceneContainer>(_project)}).Services;
    auto install = [&](Object&) {
        if (auto found = _installers.find(name); found != _installers.end()) found->second(services);
        services.CreateEagerInstances();
    };
    try {
        source.Copy({.Injector = &services, .Into = &scene, .BeforeInjection = install});
    } catch (...) {
        // Ends the scene now, while its objects exist: services that were created must release them.
        End(scene);
        throw;
    }
    Loaded(scene);
    services.Initialize();
    return scene;
}

std::shared_ptr<SceneLoad> SceneLoader::Load(std::string name, bool mayActivate) {
    auto load = std::make_shared<SceneLoad>();
    load->MayActivate = mayActivate;
    load->Finished = LoadOverFrames(std::move(name), load);
    return load;
}

Task<> SceneLoader::LoadOverFrames(std::string name, std::shared_ptr<SceneLoad> given) {
    // The task object exists longer than the coroutine runs and is part of the load. So the coroutine must release the
    // load at its end.
    std::shared_ptr<SceneLoad> load = std::move(given);
    co_await NextFrame();
    std::unique_ptr<Template> source = SceneTemplate(name);
    load->Progress = SceneLoad::kReady;
    do co_await NextFrame();
    while (!load->MayActivate);
    Run(name, *source);
    load->Progress = 1;
}

Task<> SceneLoader::Unload(std::string name) {
    co_await NextFrame();
    Scene* scene = Scenes::Current().Find(name);
    if (!scene) throw std::invalid_argument("the scene " + name + " is not loaded");
    End(*scene);
}

void SceneLoader::End(Scene& scene) {
    Scenes::Current().Unload(scene);
    std::erase_if(_contexts, [&scene](const Context& context) { return context.Owner == &scene; });
}

Container* SceneLoader::ContainerOf(const Scene& scene) const {
    auto found = std::ranges::find_if(_contexts, [&scene](const Context& context) { return context.Owner == &scene; });
    return found == _contexts.end() ? nullptr : found->Services.get();
}

}  // namespace engine
