#pragma once

#include <string_view>

#include "engine/container/scene_container.h"
#include "engine/math/color.h"

namespace engine {
class SpriteRef;
}

namespace game {

class IAssetsFactory;

// For code that no container builds. Everything else takes its services in the constructor.
struct ServiceLocator {
    // The newest asset factory, or null.
    static inline IAssetsFactory* ResourceFactory = nullptr;

    static constexpr engine::Color kTransparentWhite{1, 1, 1, 0};
    // Shown where no picture is set.
    static engine::SpriteRef Transparent();
};

// The T from the first loaded scene that has one, in its own container or the project's. Null when there is none.
template <class T>
T* TryToResolve(std::string_view id = {}) {
    return engine::SceneContainer::Find<T>(id);
}

}  // namespace game
