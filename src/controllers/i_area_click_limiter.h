#pragma once

#include <vector>

namespace game {

// The tutorial's hold on taps on areas.
class IAreaClickLimiter {
public:
    virtual ~IAreaClickLimiter() = default;
    // An empty list allows none.
    virtual void SetAllowedAreas(std::vector<int> areaIndices) = 0;
    virtual void UnlockAllAreas() = 0;
    virtual bool CanClickArea(int areaIndex) const = 0;
};

}  // namespace game
