#include "engine/ui/quick_taps.h"

#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"

namespace engine {
namespace {

// Of the screen's height. On a board that is seen from afar the next cell is farther off.
constexpr float kSamePlace = 0.025f;

double Now() { return FrameLoop::Current().Clock().UnscaledTime; }

}  // namespace

bool QuickTaps::AreNear(Vector2 place, Vector2 other) {
    return Vector2::Distance(place, other) < kSamePlace * static_cast<float>(Input::Current().ScreenSize().Y);
}

QuickTaps::Series& QuickTaps::At(Vector2 place) {
    for (Series& series : _series) {
        if (AreNear(place, series.Place)) return series;
    }
    const double now = Now();
    return _series.emplace_back(Series{place, now, now, now});
}

double QuickTaps::Press(Vector2 place) {
    const double now = Now();
    std::erase_if(_series, [now](const Series& series) { return now >= series.TouchedAt + kDoubleTap; });
    Series& series = At(place);
    // An overlay may have passed this very press on.
    if (series.PressedAt < now) series.DecidedAt = std::exchange(series.PressedAt, now);
    series.TouchedAt = now;
    return series.DecidedAt;
}

bool QuickTaps::AreFor(Object& taker, Vector2 place, bool costs) {
    Series& series = At(place);
    const Shown shown{taker, taker.TimesHidden()};
    if (series.Taker && series.Taker != shown) {
        if (series.Refused != shown) {
            series.Refused = shown;
            series.RefusedSince = series.PressedAt;
        }
        if (costs || series.PressedAt < series.RefusedSince + kSurprised) return false;
    }
    series.Taker = shown;
    series.Refused = {};
    return true;
}

void QuickTaps::TurnPage() {
    for (Series& series : _series) series.Taker = Shown{};
}

void QuickTaps::Release(Vector2 place, Object* taker) {
    _lastTap = place;
    _lastTapAt = At(place).TouchedAt = Now();
    _lastTaker = taker ? std::optional(Shown{taker, taker->TimesHidden()}) : std::nullopt;
}

std::optional<Vector2> QuickTaps::JustTapped() const {
    return Now() < _lastTapAt + kReading ? std::optional(_lastTap) : std::nullopt;
}

bool QuickTaps::HasJustUncovered(Vector2 place) const {
    if (!JustTapped() || !_lastTaker || !AreNear(place, _lastTap)) return false;
    const Object* taker = _lastTaker->Thing.Get();
    return !taker || taker->TimesHidden() != _lastTaker->TimesHidden;
}

}  // namespace engine
