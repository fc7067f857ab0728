#pragma once

#include <vector>

namespace game {

// Lets the tutorial limit which areas can be tapped.
class IAreaClickLimiter {
public:
    virtual ~IAreaClickLimiter() = default;
    // With an empty list, no area can be tapped.
    virtual void SetAllowedAreas(std::vector<int> areaIndices) = 0;
    virtual void UnlockAllAreas() = 0;
    virtual bool CanClickArea(int areaIndex) const = 0;
};

}  // namespace game
