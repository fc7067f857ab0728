/*
 * Picks the container that suits an object, the project's or that of its scene, and injects the
 * object's whole tree from it, once per component.
 */
#include "framework/application/auto_inject_component.h"

#include <utility>

#include "engine/host/engine.h"
#include "engine/host/scene_loader.h"
#include "engine/scene/component_classes.h"
#include "engine/scene/scenes.h"

namespace game {

using namespace engine;

void AutoInjectComponent::Inject(Object& object, ContainerSources source) {
    // The flag is set before the work, so a call made again during the injection returns at once.
    if (std::exchange(_isInjected, true)) return;
    SceneLoader& loader = Engine::Current().Loader();
    // Objects that survive scene changes use the project's container.
    bool isOfProject = source == ContainerSources::ProjectContext || &object.Scene() == &Scenes::Current().Persistent();
    // Only a scene can lack a container; the project's is always there.
    Container* container = isOfProject ? &loader.Project() : loader.ContainerOf(object.Scene());
    if (!container) throw ContainerError(object.Path() + " can't be injected: its scene has no container");
    InjectTree(*container, object);
}

}  // namespace game
