#pragma once

#include "engine/binding/define_bound.h"
#include "engine/container/container.h"
#include "engine/math/color.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "engine/scene/component_cast.h"
#include "engine/scene/reference.h"

// Makes a component known to templates, with its authored and bound members and its Construct methods. Stands once in
// the component's source file, outside of any namespace: DEFINE_COMPONENT(game::MergeView)
#define DEFINE_COMPONENT(T) \
    DEFINE_RECORD(T)        \
    [[maybe_unused]] static const bool ENGINE_UNIQUE(componentClass) = ::engine::detail::RegisterComponent<T>();

namespace engine::detail {

using Injector = void (*)(Container& container, Component& component);
void RegisterComponent(const RecordType& type, Injector injector);

template <class T>
bool RegisterComponent() {
    RegisterComponent(RecordOf<T>::Get(), [](Container& container, Component& component) {
        container.Inject(*ComponentCast<T>(&component));
    });
    return RegisterBoundOf<T>();
}

}  // namespace engine::detail
