#pragma once

#include <string>
#include <vector>

#include "simulation/entities/entity_ptr.h"

namespace game {

// What tutorials ask of the zoo.
class IZooLessons {
public:
    virtual ~IZooLessons() = default;

    // Those that ask for food, in order.
    virtual Entities& ActiveAnimals() = 0;
    // Switches the feed marker of its bubble.
    virtual void SetFeedState(GameEntity& animal, bool isHungry) = 0;
    // Aviaries that are unlocked, at their last level, and full.
    virtual Entities GetOverflowAviaries() const = 0;
    // An unlocked aviary that has room for an animal on the board. Null when there is none.
    virtual EntityPtr FindAviaryToSettle() const = 0;
    // The ids of the animals in the zoo's inventory.
    virtual std::vector<std::string> GetInventoryItems() const = 0;
    virtual void UpdateAviaryWindow() = 0;
};

}  // namespace game
