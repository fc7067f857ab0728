#pragma once

#include <string_view>

#include "simulation/entities/entity_ptr.h"

namespace game {

struct PersistentGameEntityData;

// Creates entities from configs and saved records, and records from entities. It changes neither the map nor the
// level's lists, so use IEntityProcessor during play.
class IEntityCreator {
public:
    virtual ~IEntityCreator() = default;

    // Creates a new entity with the next free index. Throws std::invalid_argument for an unknown id.
    virtual EntityPtr Create(std::string_view id, int x, int y) = 0;
    virtual EntityPtr Create(const PersistentGameEntityData& data) = 0;

    virtual PersistentGameEntityData Convert(const GameEntity& entity) = 0;
    // Updates everything in the record, except its id and index.
    virtual void UpdatePersistent(PersistentGameEntityData& entityData, const GameEntity& entity) = 0;

    // Updates all values that depend on the entity's state. Call this after every change of the state.
    virtual void UpdateComponents(GameEntity& entity) = 0;
    // Called when the entity's timer has ended, so that its components can react.
    virtual void FinishUpdatable(GameEntity& entity) = 0;
};

}  // namespace game
