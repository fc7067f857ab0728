#pragma once

#include <functional>

#include "simulation/entities/entity_ptr.h"

namespace game {

struct AnimalConfig;

// The windows that the zoo's rules open.
class IZooWindows {
public:
    virtual ~IZooWindows() = default;

    virtual void QueueChainUnlocked(const AnimalConfig& finalAnimal) = 0;
    // Calls exactly one of the two callbacks. Either may be empty.
    virtual void ConfirmAddAnimal(const AnimalConfig& animal, std::function<void()> confirm,
                                  std::function<void()> cancel) = 0;
    virtual void ShowAviaryWithNewAnimal(const EntityPtr& aviary) = 0;
    virtual void OfferSlots(std::function<void()> onBought) = 0;
};

}  // namespace game
