#pragma once

#include <functional>
#include <memory>

#include "map/grid/cell_block.h"

namespace game {

// The tutorial's hold on the board's input; each is bound to the system that obeys it. Drags: moving/move_limiter.h.

class GameEntityView;

class IClickLimiter {
public:
    virtual ~IClickLimiter() = default;
    // Empty: every entity may be tapped.
    virtual CellList AllowedPositions() const = 0;
    virtual void SetAllowedPositions(CellList cells) = 0;
};

// Runs in place of an entity's popup. Its giver keeps the pointer, to remove it by.
using ClickOverride = std::shared_ptr<const std::function<void(GameEntityView&)>>;

class IClickOverrider {
public:
    virtual ~IClickOverrider() = default;
    // For taps on one view, or on any. Of several that fit, the oldest runs.
    virtual void AddClickOverride(ClickOverride action, GameEntityView* view = nullptr) = 0;
    virtual void RemoveClickOverride(const ClickOverride& action) = 0;
    virtual void ResetClickOverrides() = 0;
};

class ILevelObjectClickLimiter {
public:
    virtual ~ILevelObjectClickLimiter() = default;
    virtual void SetLockState(bool isLocked) = 0;
};

// There are several: take engine::All of them.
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
