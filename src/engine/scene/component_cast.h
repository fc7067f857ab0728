#pragma once

#include <type_traits>

#include "engine/scene/component.h"

namespace engine {
namespace detail {

// Where one class lies within each class of component that was asked for it.
class CastCache {
public:
    void* Cast(Component* component, const void* (*cast)(Component*));

private:
    struct Known;
    Known* _first = nullptr;  // never freed: components are still looked up while the program ends
};

}  // namespace detail

// The component as a class or interface, or null. Like dynamic_cast, but each pair of classes is worked out only once:
// look-ups by component are everywhere.
template <class T>
T* ComponentCast(Component* component) {
    if constexpr (std::is_same_v<std::remove_const_t<T>, Component>) {
        return component;
    } else {
        static detail::CastCache cache;
        auto cast = [](Component* from) -> const void* { return dynamic_cast<T*>(from); };
        return static_cast<T*>(cache.Cast(component, cast));
    }
}

}  // namespace engine
