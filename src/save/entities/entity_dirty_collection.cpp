/*
 * Merges repeated changes of an entity into one entry, whose place is found by the entity's
 * pointer.
 */
#include "save/entities/entity_dirty_collection.h"

namespace game {

void EntityDirtyCollection::Add(const EntityPtr& entity, EntityDirtyState state) {
    auto [place, isNew] = _places.try_emplace(entity.get(), _list.size());
    if (isNew) {
        _list.push_back({entity, state});
        return;
    }
    EntityDirtyState& known = _list[place->second].State;
    // Add then Update stays Add, but Add then Remove becomes Remove.
    if (known != EntityDirtyState::Add || state != EntityDirtyState::Update) known = state;
}

void EntityDirtyCollection::Clear() {
    _list.clear();
    _places.clear();
}

}  // namespace game
