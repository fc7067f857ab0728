#pragma once

#include <cstdint>

namespace game {

class GameEntity;

// A piece of an entity's state. Components hold data; their rules live in the features and the data processors.
struct EntityComponent {
    virtual ~EntityComponent() = default;

    GameEntity* Entity = nullptr;  // its owner, for life
    uint8_t ClassKey = 0;          // ComponentKeyOf its own class
};

}  // namespace game
