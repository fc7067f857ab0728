#pragma once

#include "board/input/allowed_cells.h"

namespace game {

// Lets the tutorial say where a drag may start and where it may end. An empty list allows every cell.
class IMoveLimiter {
public:
    virtual ~IMoveLimiter() = default;
    virtual CellList TargetPositions() const = 0;
    virtual void SetPossibleMovements(CellList initial, CellList target) = 0;
    virtual bool InitialPositionAllowed(engine::Vector2Int cell) const = 0;
    virtual bool TargetPositionAllowed(engine::Vector2Int cell) const = 0;
};

class MoveLimiter final : public IMoveLimiter {
public:
    CellList TargetPositions() const override { return _target.Cells(); }
    void SetPossibleMovements(CellList initial, CellList target) override {
        _initial = AllowedCells(initial);
        _target = AllowedCells(target);
    }
    bool InitialPositionAllowed(engine::Vector2Int cell) const override { return _initial.Allows(cell); }
    bool TargetPositionAllowed(engine::Vector2Int cell) const override { return _target.Allows(cell); }

private:
    AllowedCells _initial;
    AllowedCells _target;
};

}  // namespace game
