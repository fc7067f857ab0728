#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "ui/sequence/i_game_action_creator.h"

namespace game {

// What the debug menu's common cheats ask of the zoo.
class IAnimalShortcuts {
public:
    virtual ~IAnimalShortcuts() = default;

    // At once, past the queue.
    virtual engine::Task<> ShowChainUnlocked(std::string animalId) = 0;
};

class NoAnimalShortcuts final : public IAnimalShortcuts {
public:
    engine::Task<> ShowChainUnlocked(std::string) override {
        SkipMissingWindow("AnimalChainUnlockedViewModel");
        return engine::DoneTask();
    }
};

}  // namespace game
