#pragma once

#include <span>
#include <vector>

#include "engine/collections/priority_queue.h"
#include "ui/sequence/game_action.h"

namespace game {

class Announcements;
class UiWindowBase;

// Plays one action at a time, the smallest priority first. An action whose subject is gone is dropped when its turn
// comes. If its subject is on another map, or a travel has ended it too early, it waits until the player is back there.
class SequenceQueue {
public:
    // Nothing is pending. The current action and those for other maps don't count.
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
    // At a travel: drops actions without a subject, because nothing tells which map they belong to.
    void LeaveMap();

    void TickCurrent();
    // Does nothing while an action is running.
    void PlayNext();

private:
    void TakeBack();

    engine::PriorityQueue<GameActionPtr> _pending;
    std::vector<GameActionPtr> _elsewhere;
    GameActionPtr _current;
};

}  // namespace game
