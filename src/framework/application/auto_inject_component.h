#pragma once

namespace engine {
class Object;
}

namespace game {

// A scene has only one container, so SearchHierarchy finds that of the object's scene.
enum class ContainerSources { SceneContext, ProjectContext, SearchHierarchy };

// Gives services to an object that no container has created. Keep it beside the object: only its first call does
// something.
class AutoInjectComponent {
public:
    // Injects every component of the object and its children. Throws when its scene has no container.
    void Inject(engine::Object& object, ContainerSources source = ContainerSources::SearchHierarchy);

private:
    bool _isInjected = false;
};

}  // namespace game
