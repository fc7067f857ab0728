#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

// What the debug menu's common cheats ask of the zoo.
class IAnimalShortcuts {
public:
    virtual ~IAnimalShortcuts() = default;

    // At once, past the queue.
    virtual engine::Task<> ShowChainUnlocked(std::string animalId) = 0;
};

}  // namespace game
