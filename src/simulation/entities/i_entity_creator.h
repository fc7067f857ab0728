#pragma once

#include <string_view>

#include "simulation/entities/entity_ptr.h"

namespace game {

struct PersistentGameEntityData;

// Makes entities from configs and saved records, and records from entities. It touches neither the map nor the
// level's lists: during play create through IEntityProcessor.
class IEntityCreator {
public:
    virtual ~IEntityCreator() = default;

    // A fresh entity with the next index. An unknown id throws std::invalid_argument.
    virtual EntityPtr Create(std::string_view id, int x, int y) = 0;
    virtual EntityPtr Create(const PersistentGameEntityData& data) = 0;

    virtual PersistentGameEntityData Convert(const GameEntity& entity) = 0;
    // Rewrites all but the record's id and index.
    virtual void UpdatePersistent(PersistentGameEntityData& entityData, const GameEntity& entity) = 0;

    // Recomputes what follows from the entity's state, after any change of it.
    virtual void UpdateComponents(GameEntity& entity) = 0;
    // Lets the components react to the end of the entity's timer.
    virtual void FinishUpdatable(GameEntity& entity) = 0;
};

}  // namespace game
