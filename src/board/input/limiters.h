#pragma once

#include <functional>
#include <memory>

#include "map/grid/cell_block.h"

namespace game {

// Interfaces with which the tutorial limits the board's input. Each is bound to the system that obeys it. For drags see
// moving/move_limiter.h.

class GameEntityView;

class IClickLimiter {
public:
    virtual ~IClickLimiter() = default;
    // When it is empty, every entity may be tapped.
    virtual CellList AllowedPositions() const = 0;
    virtual void SetAllowedPositions(CellList cells) = 0;
};

// Runs instead of opening an entity's popup. Whoever adds it keeps the pointer, to remove it later.
using ClickOverride = std::shared_ptr<const std::function<void(GameEntityView&)>>;

class IClickOverrider {
public:
    virtual ~IClickOverrider() = default;
    // For taps on one view, or with null on any. If several apply to a view, the oldest one runs.
    virtual void AddClickOverride(ClickOverride action, GameEntityView* view = nullptr) = 0;
    virtual void RemoveClickOverride(const ClickOverride& action) = 0;
    virtual void ResetClickOverrides() = 0;
};

class ILevelObjectClickLimiter {
public:
    virtual ~ILevelObjectClickLimiter() = default;
    virtual void SetLockState(bool isLocked) = 0;
};

// There are several of these, so take engine::All of them.
class ICameraMovementLimiter {
public:
    virtual ~ICameraMovementLimiter() = default;
    virtual void SetMovementState(bool isBlocked) = 0;
};

class IRewardObjectLimiter {
public:
    virtual ~IRewardObjectLimiter() = default;
    bool AllowInteraction = true;
};

}  // namespace game
