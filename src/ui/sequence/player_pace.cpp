#include "ui/sequence/player_pace.h"

#include <algorithm>

#include "board/input/limiters.h"
#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "ui/sequence/opened_panels.h"

namespace game {

using namespace engine;

namespace {

// Seconds without a touch.
constexpr double kAnswer = 0.1;  // by then, a tap has opened what it opens
constexpr double kBetweenTouches = 0.3;
constexpr double kBetweenMoves = 1.5;
constexpr double kRest = 2;
constexpr double kRestOnBoard = 4;   // he may be looking for the next merge
constexpr double kLongestLook = 10;  // at a panel; after that he isn't reading it any more
constexpr float kWorthWaiting = 5;   // the longest time that he waits for a source

// After waiting for so many seconds, a window accepts nearly any pause, and a lesson a shorter one.
constexpr double kWindowWaits = 20;
constexpr double kLessonWaits = 60;

double Time() { return FrameLoop::Current().Clock().Time; }

}  // namespace

PlayerPace::PlayerPace(IEventRouter& events, const OpenedPanels& panels, Lazy<IClickLimiter> limits)
    : _panels(panels), _limits(limits) {
    auto wait = [this](const EntityPtr& used) {
        const auto* timer = used->Find<IUpdatableEntity>();
        if (!timer || timer->TimeLeft > kWorthWaiting) return;
        _lastUse = Time();
        _isReadyAt = _lastUse + timer->TimeLeft;
    };
    events.Get<SourceUsedEvent>().Subscribe(wait).AddTo(_subscriptions);
}

void PlayerPace::OnBoardTouched() {
    if (!IsBoardLocked()) _lastOnBoard = Time();
}

Pace PlayerPace::Now() const {
    if (Input::Current().SecondsAtRest() < kBetweenTouches) return Pace::Touches;
    const double pause = SecondsPaused();
    if (pause < kBetweenMoves) return Pace::Plays;
    return pause < (HasTouchedSince(_lastOnBoard) ? kRest : kRestOnBoard) ? Pace::Pauses : Pace::Rests;
}

double PlayerPace::SecondsPaused() const {
    double rest = Input::Current().SecondsAtRest();
    if (HasPanelOpen() && rest < kLongestLook) rest *= kBetweenMoves / kLongestLook;
    return HasTouchedSince(_lastUse) ? rest : std::min(rest, Time() - _isReadyAt);
}

bool PlayerPace::HasTouchedSince(double time) const {
    constexpr double kSameTouch = 0.1;
    return Time() - Input::Current().SecondsAtRest() > time + kSameTouch;
}

bool PlayerPace::HasPanelOpen() const { return !_panels.IsEmpty(); }

bool PlayerPace::LetsWindowIn(double waitsSince) const {
    const double patience = 1 - (Time() - waitsSince) / kWindowWaits;
    return SecondsPaused() > std::max(kBetweenMoves * patience, kAnswer);
}

bool PlayerPace::LetsLessonIn(double waitsSince) const {
    return IsBoardLocked() || Now() >= (Time() > waitsSince + kLessonWaits ? Pace::Pauses : Pace::Rests);
}

bool PlayerPace::LetsLessonGoOn() const { return IsBoardLocked() || Now() > Pace::Touches; }

bool PlayerPace::IsBoardLocked() const { return !_limits->AllowedPositions().empty(); }

}  // namespace game
