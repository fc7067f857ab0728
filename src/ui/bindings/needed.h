#pragma once

#include "engine/binding/bound_value.h"
#include "engine/container/type_key.h"
#include "engine/scene/object.h"

namespace game {

// The component that a binding writes to, which must stand on the same object.
template <class T>
T& Needed(const engine::Component& binding) {
    if (T* found = binding.Owner().Get<T>()) return *found;
    throw engine::BindingError(binding.Owner().Name + " needs a component " + engine::kTypeKey<T>.Name());
}

}  // namespace game
