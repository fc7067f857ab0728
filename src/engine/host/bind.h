#pragma once

#include <string>

#include "engine/container/container.h"
#include "engine/resources/settings.h"
#include "engine/scene/component_classes.h"
#include "engine/scene/scenes.h"

// Binds authored things: settings, and components in scenes and templates.
namespace engine {

// The one settings asset of a class.
template <class T>
BindingOf<T> BindSettings(Container& container) {
    return container.Bind<T>([] { return LoadSettings<T>(); });
}

// A component in a loaded scene. It exists before it gets its services, so it may be part of a cycle.
template <class T>
BindingOf<T> BindInScene(Container& container) {
    return container.Bind<T>([] {
        if (T* component = Scenes::Current().FindComponent<T>(true)) return component;
        throw ContainerError("no loaded scene has a " + kTypeKey<T>.Name());
    });
}

// A component on a new object of its own that survives scene changes.
template <class T>
BindingOf<T> BindOnNewObject(Container& container, std::string name) {
    return container.Bind<T>([name](Container& from) {
        auto component = std::make_unique<T>();
        T* bound = component.get();
        InjectComponent(from, *bound);
        Scenes::Current().Persistent().Add(name).Attach(std::move(component));
        return bound;
    });
}

}  // namespace engine
