/*
 * Keeps a list of the scene containers that exist, and searches them in the order of loading until
 * one of them or its parent has the type.
 */
#include "engine/container/scene_container.h"

#include <vector>

namespace engine {
namespace {

// In the order of loading.
std::vector<SceneContainer*>& SceneContainers() {
    static std::vector<SceneContainer*> scenes;
    return scenes;
}

}  // namespace

SceneContainer::SceneContainer(Container& project) : Container(&project) { SceneContainers().push_back(this); }

SceneContainer::~SceneContainer() { std::erase(SceneContainers(), this); }

void* detail::ResolveInScenes(const TypeKey& type, std::string_view id) {
    // Loops over a copy, since creating a service may add or remove scenes.
    for (SceneContainer* scene : std::vector(SceneContainers())) {
        if (void* object = TryResolve(*scene, type, id)) return object;
    }
    return nullptr;
}

}  // namespace engine
