#pragma once

#include "engine/events/event.h"

namespace game {

// While the mode is on, a tap removes an item that the player can do without.
class IRemovingModeController {
public:
    virtual ~IRemovingModeController() = default;

    engine::Event<> EntityRemoved;
    engine::Event<> ModeLeft;

    virtual bool IsRemovingModeActive() const = 0;
    virtual bool IsCancelAllowed() const = 0;
    // Whether anything on the board may go.
    virtual bool CanRemoveAnything() const = 0;
    virtual void EnableRemovingMode() = 0;
    // What was removed is gone for good from here on. Whatever else takes the board calls this first.
    virtual void DisableRemovingMode() = 0;
    // Takes the last removal back.
    virtual void CancelRemove() = 0;
};

}  // namespace game
