#pragma once

#include <type_traits>

#include "engine/scene/component.h"

namespace engine {
namespace detail {

// Remembers the offset of one class in each component class for which it was looked up.
class CastCache {
public:
    void* Cast(Component* component, const void* (*cast)(Component*));

private:
    struct Known;
    Known* _first = nullptr;  // never freed, since components are still looked up while the program ends
};

}  // namespace detail

// Converts a component to a class or interface, or null. Like dynamic_cast, but faster: the offset for each pair of
// classes is calculated only once.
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
