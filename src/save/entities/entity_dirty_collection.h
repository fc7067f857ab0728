#pragma once

#include <span>
#include <unordered_map>
#include <vector>

#include "simulation/entities/entity_ptr.h"

namespace game {

enum class EntityDirtyState { Add, Update, Remove };

struct EntityDirtyEntry {
    EntityPtr Entity;
    EntityDirtyState State = EntityDirtyState::Add;
};

// The entities whose records the next save has to write: one entry each, in the order of their first change.
class EntityDirtyCollection {
public:
    // The latest state replaces an earlier one. Only an entity that was never saved stays Add when it is updated.
    void Add(const EntityPtr& entity, EntityDirtyState state);
    void Clear();
    std::span<const EntityDirtyEntry> List() const { return _list; }

private:
    std::vector<EntityDirtyEntry> _list;
    std::unordered_map<const GameEntity*, size_t> _places;
};

}  // namespace game
