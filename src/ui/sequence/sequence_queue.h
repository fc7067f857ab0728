#pragma once

#include <span>
#include <vector>

#include "ui/sequence/game_action.h"

namespace game {

// Plays one action at a time, the smallest priority first. Equal ones are not first in, first out: A, B, C start as
// A, C, B, which is what a heap with four children a node gives.
class SequenceQueue {
public:
    // Nothing is pending; the current action doesn't count.
    bool IsEmpty() const { return _heap.empty(); }
    bool IsPlaying() const { return _current != nullptr; }
    const GameActionPtr& CurrentAction() const { return _current; }
    // Among the pending actions.
    bool ContainsWindow(const WindowType& windowType) const;

    void Enqueue(GameActionPtr action);
    // Moves the pending actions of these priorities, each under its own.
    void MoveTo(SequenceQueue& other, std::span<const int> priorities);
    void ClearPending() { _heap.clear(); }

    void TickCurrent();
    // Does nothing while one plays.
    void PlayNext();

private:
    struct Node {
        GameActionPtr Action;
        int Priority;
    };

    GameActionPtr Dequeue();

    std::vector<Node> _heap;
    GameActionPtr _current;
};

}  // namespace game
