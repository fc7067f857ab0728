/*
 * Fills the table by which an entity's components are found, and throws when a key is already
 * taken or has no component.
 */
#include "simulation/components/entity_components.h"

#include <stdexcept>

#include "simulation/entities/game_entity.h"

namespace game {

// The pointer must already be cast to the key's type, because Find casts it straight back from
// void*.
void EntityComponents::Register(size_t key, void* component, const engine::TypeKey& keyType) {
    if (_slots[key]) throw std::logic_error(_entity.ToText() + " has a " + keyType.Name() + " already.");
    // Added before the size is read, so the first component gets 1 and 0 still means none.
    _registered.push_back(component);
    _slots[key] = static_cast<uint8_t>(_registered.size());
}

void EntityComponents::ThrowMissing(const engine::TypeKey& keyType) const {
    throw std::out_of_range(_entity.ToText() + " has no " + keyType.Name() + ".");
}

}  // namespace game
