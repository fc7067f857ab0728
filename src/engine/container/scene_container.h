#pragma once

#include "engine/container/container.h"

namespace engine {

// The container of a loaded scene. While it exists, its services can be found from everywhere.
class SceneContainer : public Container {
public:
    explicit SceneContainer(Container& project);
    ~SceneContainer();

    // Searches the containers of all loaded scenes, for code that no container builds. Null when none has a T.
    template <class T>
    static T* Find(std::string_view id = {}) {
        return static_cast<T*>(detail::ResolveInScenes(kTypeKey<T>, id));
    }
};

}  // namespace engine
