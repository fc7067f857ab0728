#pragma once

#include "engine/math/vector.h"

namespace game {

// The visual of a building that items fly into: a house takes its parts, an aviary its animals.
class IItemReceiver {
public:
    // One more item is on its way. Gives the place in the world of the slot that was filled last.
    virtual engine::Vector3 ExpectItem() = 0;
    virtual void OnItemArrived() = 0;

protected:
    ~IItemReceiver() = default;
};

}  // namespace game
