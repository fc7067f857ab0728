#include "engine/scene/component_cast.h"

#include <cstddef>
#include <optional>
#include <typeinfo>

namespace engine::detail {

// A binary tree by the bits of the class's address, since there are hundreds of classes.
struct CastCache::Known {
    const std::type_info* Type;
    std::optional<ptrdiff_t> Offset;
    Known* Next[8] = {};
};

void* CastCache::Cast(Component* component, const void* (*cast)(Component*)) {
    const std::type_info* type = &typeid(*component);
    char* start = reinterpret_cast<char*>(component);
    Known** place = &_first;
    uint64_t way = reinterpret_cast<uintptr_t>(type) * 0x9E3779B97F4A7C15;
    for (; *place && (*place)->Type != type; way <<= 3) place = &(*place)->Next[way >> 61];
    if (!*place) {
        *place = new Known{type};
        if (const void* found = cast(component)) (*place)->Offset = static_cast<const char*>(found) - start;
    }
    return (*place)->Offset ? start + *(*place)->Offset : nullptr;
}

}  // namespace engine::detail
