#pragma once

#include <span>

#include "engine/collections/priority_queue.h"
#include "ui/sequence/game_action.h"

namespace game {

// Plays one action at a time, the smallest priority first.
class SequenceQueue {
public:
    // Nothing is pending; the current action doesn't count.
    bool IsEmpty() const { return _pending.IsEmpty(); }
    bool IsPlaying() const { return _current != nullptr; }
    const GameActionPtr& CurrentAction() const { return _current; }
    // Among the pending actions.
    bool ContainsWindow(const WindowType& windowType) const;

    void Enqueue(GameActionPtr action);
    // Moves the pending actions of these priorities, each under its own.
    void MoveTo(SequenceQueue& other, std::span<const int> priorities);
    void ClearPending() { _pending.Clear(); }

    void TickCurrent();
    // Does nothing while one plays.
    void PlayNext();

private:
    engine::PriorityQueue<GameActionPtr> _pending;
    GameActionPtr _current;
};

}  // namespace game
