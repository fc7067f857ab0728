#pragma once

#include "engine/math/vector.h"

namespace game {

// The visual of a building into which items fly: a house gets its parts, an aviary its animals.
class IItemReceiver {
public:
    // Call this for each item that starts to fly there. Returns the position in the world where it will land.
    virtual engine::Vector3 ExpectItem() = 0;
    virtual void OnItemArrived() = 0;

protected:
    ~IItemReceiver() = default;
};

}  // namespace game
