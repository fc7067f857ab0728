#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

// What the debug menu's common cheats ask of the zoo.
class IAnimalShortcuts {
public:
    virtual ~IAnimalShortcuts() = default;

    // Shows it at once, without waiting in the queue of windows.
    virtual engine::Task<> ShowChainUnlocked(std::string animalId) = 0;
};

}  // namespace game
