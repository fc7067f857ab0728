#include "engine/scene/component_cast.h"

#include <cstddef>
#include <optional>
#include <typeinfo>

namespace engine::detail {

struct CastCache::Known {
    const std::type_info* Type;
    std::optional<ptrdiff_t> Offset;
    Known* Next = nullptr;
};

void* CastCache::Cast(Component* component, const void* (*cast)(Component*)) {
    const std::type_info* type = &typeid(*component);
    char* start = reinterpret_cast<char*>(component);
    Known** place = &_first;
    while (*place && (*place)->Type != type) place = &(*place)->Next;
    if (!*place) {
        *place = new Known{type};
        if (const void* found = cast(component)) (*place)->Offset = static_cast<const char*>(found) - start;
    }
    return (*place)->Offset ? start + *(*place)->Offset : nullptr;
}

}  // namespace engine::detail
