#pragma once

#include "engine/events/event.h"

namespace game {

// In removing mode, a tap removes an item that the player doesn't need.
class IRemovingModeController {
public:
    virtual ~IRemovingModeController() = default;

    engine::Event<> EntityRemoved;
    engine::Event<> ModeLeft;

    virtual bool IsRemovingModeActive() const = 0;
    virtual bool IsCancelAllowed() const = 0;
    // Whether anything on the board can be removed.
    virtual bool CanRemoveAnything() const = 0;
    virtual void EnableRemovingMode() = 0;
    // From now on, removed items can't be brought back. Call this before anything else uses the board.
    virtual void DisableRemovingMode() = 0;
    // Brings the last removed item back.
    virtual void CancelRemove() = 0;
};

}  // namespace game
