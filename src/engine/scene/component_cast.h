#pragma once

#include <cstddef>
#include <type_traits>
#include <typeinfo>
#include <utility>
#include <vector>

#include "engine/scene/component.h"

namespace engine {

// The component as a class or interface, or null. Like dynamic_cast, but each pair of classes is worked out only once:
// look-ups by component are everywhere.
template <class T>
T* ComponentCast(Component* component) {
    if constexpr (std::is_same_v<std::remove_const_t<T>, Component>) {
        return component;
    } else {
        static constexpr ptrdiff_t kNone = PTRDIFF_MIN;
        static std::vector<std::pair<const std::type_info*, ptrdiff_t>> known;
        const std::type_info* type = &typeid(*component);
        for (const auto& [knownType, offset] : known) {
            if (knownType != type) continue;
            return offset == kNone ? nullptr : reinterpret_cast<T*>(reinterpret_cast<char*>(component) + offset);
        }
        T* cast = dynamic_cast<T*>(component);
        known.emplace_back(type, cast ? reinterpret_cast<char*>(cast) - reinterpret_cast<char*>(component) : kNone);
        return cast;
    }
}

}  // namespace engine
