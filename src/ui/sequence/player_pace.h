#pragma once

#include <limits>

#include "engine/container/injected.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

class IClickLimiter;
class IEventRouter;
class OpenedPanels;

// What the player is doing, judged by his touches. Each value means a longer pause than the one before.
enum class Pace {
    Touches,  // a finger is down, or was a moment ago
    Plays,    // between two moves, or reading a panel that he has opened, or waiting for a source that he has used
    Pauses,   // windows may open by themselves
    Rests,    // a lesson may begin
};

// Decides whether the player pauses. Whoever must wait for that asks here.
class PlayerPace {
public:
    PlayerPace(IEventRouter& events, const OpenedPanels& panels, engine::Lazy<IClickLimiter> limits);

    // Call this while a finger is on the board.
    void OnBoardTouched();

    Pace Now() const;
    // Also if he has opened it long ago.
    bool HasPanelOpen() const;

    // For a window that has waited for a pause since then. The longer it has waited, the shorter a pause is enough, so
    // it also opens for a player who never pauses.
    bool LetsWindowIn(double waitsSince) const;
    // A lesson always needs a real pause: a player who never pauses gets none.
    bool LetsLessonIn(double waitsSince) const;
    // For a lesson that has begun and wants to move the view: the player's last touch is over.
    bool LetsLessonGoOn() const;

private:
    // While he reads a panel, time counts for less, and while he waits for a source that he has used, not at all.
    double SecondsPaused() const;
    bool HasTouchedSince(double time) const;
    // A lesson has locked it, so touches there aren't moves.
    bool IsBoardLocked() const;

    const OpenedPanels& _panels;
    engine::Lazy<IClickLimiter> _limits;
    static constexpr double kLongAgo = -std::numeric_limits<double>::infinity();
    double _lastOnBoard = kLongAgo;
    double _lastUse = kLongAgo, _isReadyAt = kLongAgo;
    DisposableCollection _subscriptions;
};

}  // namespace game
