#pragma once

namespace engine {
class Object;
}

namespace game {

// Contexts don't nest inside a scene, so the nearest one of an object is that of its scene.
enum class ContainerSources { SceneContext, ProjectContext, SearchHierarchy };

// Gives an object that no container made its services, once. Kept by the one who needs them.
class AutoInjectComponent {
public:
    // Every component on the object and below it. Throws when its scene has no container.
    void Inject(engine::Object& object, ContainerSources source = ContainerSources::SearchHierarchy);

private:
    bool _isInjected = false;
};

}  // namespace game
