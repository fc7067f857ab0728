#pragma once

#include "engine/math/vector.h"

namespace game {

// Carries the view of a delivered entity to its cell.
class IViewCourier {
public:
    virtual void SetDestination(engine::Vector3 position) = 0;
    // In seconds.
    virtual float GetTimeToDestination() const = 0;

protected:
    ~IViewCourier() = default;
};

}  // namespace game
