#pragma once

#include <cstdint>

namespace game {

class GameEntity;

// A part of an entity's state. Components contain only data. The rules are in the features and the data processors.
struct EntityComponent {
    virtual ~EntityComponent() = default;

    GameEntity* Entity = nullptr;  // the entity that it belongs to; never changes
    uint8_t ClassKey = 0;          // the ComponentKeyOf its own class
};

}  // namespace game
