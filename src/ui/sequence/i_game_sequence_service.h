#pragma once

#include <span>

#include "ui/sequence/sequence_queue.h"

namespace game {

class Announcements;

// Decides when the game's windows, dialogues and camera flights are shown. Most callers use UIService instead.
class IGameSequenceService {
public:
    virtual ~IGameSequenceService() = default;

    virtual const SequenceQueue& AdditionalQueue() const = 0;
    virtual const SequenceQueue& AutoQueue() const = 0;
    virtual const game::Announcements& Announcements() const = 0;
    // In the order in which they started.
    virtual std::span<const GameActionPtr> CurrentInputActions() const = 0;
    // Whether the window is waiting in the additional or the auto queue.
    virtual bool ContainsWindow(const WindowType& windowType) const = 0;

    // Whether the player is dragging something, has a window open, or is travelling to another map.
    virtual bool IsPlayerBusy() const = 0;

    // Puts it into the queue of its priority. It starts in the next tick at the earliest.
    virtual void Schedule(GameActionPtr action) = 0;
    // One tick.
    virtual void Update() = 0;
    // Pending auto actions of these priorities no longer wait for the tutorial.
    virtual void PushToAdditionalQueue(std::span<const int> priorities) = 0;
    // At a travel: removes the pending actions that have no subject. Running actions go on.
    virtual void Clear() = 0;
};

}  // namespace game
