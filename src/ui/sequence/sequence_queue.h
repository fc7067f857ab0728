#pragma once

#include <span>
#include <vector>

#include "engine/collections/priority_queue.h"
#include "ui/sequence/game_action.h"

namespace game {

class Announcements;
class UiWindowBase;

// Plays one action at a time, the smallest priority first. What has lost its subject is dropped when its turn comes;
// what is about another map, or was cut short by a travel, steps aside until the player is back there.
class SequenceQueue {
public:
    // Nothing is pending; neither the current action nor what has stepped aside counts.
    bool IsEmpty() const { return _pending.IsEmpty(); }
    bool IsPlaying() const { return _current != nullptr; }
    const GameActionPtr& CurrentAction() const { return _current; }
    // Among the pending actions.
    bool ContainsWindow(const WindowType& windowType) const;

    void Enqueue(GameActionPtr action);
    // Moves the pending actions of these priorities, each under its own.
    void MoveTo(SequenceQueue& other, std::span<const int> priorities);
    void GiveAnnouncementsTo(Announcements& announcements);
    void PassOver(const UiWindowBase& closed);
    // At a travel: what has no subject is dropped, for nobody knows where it belongs.
    void LeaveMap();

    void TickCurrent();
    // Does nothing while one plays.
    void PlayNext();

private:
    void TakeBack();

    engine::PriorityQueue<GameActionPtr> _pending;
    std::vector<GameActionPtr> _elsewhere;
    GameActionPtr _current;
};

}  // namespace game
