#pragma once

#include "save/config/map_level_type.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

// Animates the picture of a generator. It stands on the visual's root.
class IEnergyGeneratorAnimator {
public:
    virtual void Init(MapLevelType levelType) = 0;
    // Called in every frame of a delivery.
    virtual void OnDistanceChanged(float timeToDestination) = 0;

protected:
    ~IEnergyGeneratorAnimator() = default;
};

// The panel that shows how full a generator is. Times are in seconds.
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
