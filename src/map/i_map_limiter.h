#pragma once

#include "map/grid/cell_block.h"

namespace game {

// Lets the tutorial decide where the next items appear. The cells are used in this order, without any check.
class IMapLimiter {
public:
    virtual ~IMapLimiter() = default;

    virtual bool ArePositionsOverriden() const = 0;
    virtual void OverrideEmptyPositions(CellList positions) = 0;
    virtual void ClearOverridenPositions() = 0;
};

}  // namespace game
