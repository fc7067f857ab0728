#pragma once

#include <limits>

#include "engine/container/injected.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

class IClickLimiter;
class IEventRouter;
class OpenedPanels;

// What the player does, as far as his fingers tell: each is a longer pause than the one before.
enum class Pace {
    Touches,  // or goes on at once, from swipe to swipe or tap to tap
    Plays,    // is between two moves, reads a panel that he has opened, or waits for what he has used there
    Pauses,   // what comes by itself may come
    Rests,    // a lesson may begin
};

// The one place that knows whether he is at rest.
class PlayerPace {
public:
    PlayerPace(IEventRouter& events, const OpenedPanels& panels, engine::Lazy<IClickLimiter> limits);

    // A finger is on the board, where a move may follow.
    void OnBoardTouched();

    Pace Now() const;
    // However long ago he has opened it.
    bool HasPanelOpen() const;

    // For what has waited for its pause since then. The longer that was, the shorter a pause will do, so whoever never
    // rests gets his windows all the same.
    bool LetsWindowIn(double waitsSince) const;
    // A lesson needs one in which he could look up. Whoever never pauses gets none.
    bool LetsLessonIn(double waitsSince) const;
    // Once it has begun: his last touch is over, so that the view may follow it.
    bool LetsLessonGoOn() const;

private:
    // What he reads in a panel counts for little, and waiting for what he has used for nothing.
    double SecondsPaused() const;
    bool HasTouchedSince(double time) const;
    // By a lesson: whoever touches it then doesn't play.
    bool IsBoardLocked() const;

    const OpenedPanels& _panels;
    engine::Lazy<IClickLimiter> _limits;
    static constexpr double kLongAgo = -std::numeric_limits<double>::infinity();
    double _lastOnBoard = kLongAgo;
    double _lastUse = kLongAgo, _isReadyAt = kLongAgo;
    DisposableCollection _subscriptions;
};

}  // namespace game
