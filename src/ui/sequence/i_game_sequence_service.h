#pragma once

#include <span>

#include "ui/sequence/sequence_queue.h"

namespace game {

class Announcements;

// Decides when what the game wants to show is shown. Most callers go through UIService.
class IGameSequenceService {
public:
    virtual ~IGameSequenceService() = default;

    virtual const SequenceQueue& AdditionalQueue() const = 0;
    virtual const SequenceQueue& AutoQueue() const = 0;
    virtual const game::Announcements& Announcements() const = 0;
    // In the order in which they started.
    virtual std::span<const GameActionPtr> CurrentInputActions() const = 0;
    // Pending in the additional or the auto queue.
    virtual bool ContainsWindow(const WindowType& windowType) const = 0;

    // He drags something, a window is open, or he is on his way to another map.
    virtual bool IsPlayerBusy() const = 0;

    // Queues it by its priority; the next tick decides.
    virtual void Schedule(GameActionPtr action) = 0;
    // One tick.
    virtual void Update() = 0;
    // Lets pending auto actions of these priorities past the tutorial.
    virtual void PushToAdditionalQueue(std::span<const int> priorities) = 0;
    // At a travel: drops what is pending, unless it has a subject to wait for. What runs, runs on.
    virtual void Clear() = 0;
};

}  // namespace game
