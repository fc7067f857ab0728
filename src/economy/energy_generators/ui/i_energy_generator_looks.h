#pragma once

#include "save/config/map_level_type.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

// Moves a generator's picture. It stands on the visual's root.
class IEnergyGeneratorAnimator {
public:
    virtual void Init(MapLevelType levelType) = 0;
    // In every frame of a delivery.
    virtual void OnDistanceChanged(float timeToDestination) = 0;

protected:
    ~IEnergyGeneratorAnimator() = default;
};

// The panel that tells how full a generator is. Times are seconds.
class IEnergyGeneratorInfo {
public:
    virtual void Init(const EntityPtr& generator) = 0;
    virtual void Show(float duration, float delay) = 0;
    virtual void Hide(float duration, float delay) = 0;
    virtual void Hide() = 0;

protected:
    ~IEnergyGeneratorInfo() = default;
};

}  // namespace game
