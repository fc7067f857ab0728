#pragma once

#include "engine/container/container.h"

namespace engine {

// The container of a loaded scene. While it exists, everybody can find what it binds.
class SceneContainer : public Container {
public:
    explicit SceneContainer(Container& project);
    ~SceneContainer();

    // Asks the containers of all loaded scenes in turn, for code that no container builds; null when none has a T.
    template <class T>
    static T* Find(std::string_view id = {}) {
        return static_cast<T*>(detail::ResolveInScenes(kTypeKey<T>, id));
    }
};

}  // namespace engine
