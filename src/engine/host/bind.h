#pragma once

#include <string>

#include "engine/container/container.h"
#include "engine/resources/settings.h"
#include "engine/scene/component_classes.h"
#include "engine/scene/scenes.h"
#include "engine/scene/template.h"

// Bindings of what is authored: settings, and components in scenes and templates.
namespace engine {

// The one settings asset of a class.
template <class T>
BindingOf<T> BindSettings(Container& container) {
    return container.Bind<T>([] { return LoadSettings<T>(); });
}

// Every asset of a class, for those who take All<T>.
template <class T>
void BindAllSettings(Container& container) {
    for (const std::string& path : SettingsPaths(RecordOf<T>::Get())) {
        container.Bind<T>([path] { return LoadAuthored<T>(path); });
    }
}

// A component that stands in a loaded scene. It exists before it is injected, so it may be part of a cycle.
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

// The root component of a new copy of a template, injected, and hidden from the start. `parent` is asked for its
// place when the copy is made: [](Container&) -> Object*.
template <class T, class Parent>
BindingOf<T> BindHiddenCopy(Container& container, TemplateRef source, Parent parent) {
    return container.Bind<T>([source, parent](Container& from) {
        return &source->CopyAs<T>({.Parent = parent(from), .Injector = &from, .Hidden = true});
    });
}

}  // namespace engine
