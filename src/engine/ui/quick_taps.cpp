#include "engine/ui/quick_taps.h"

#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"

namespace engine {
namespace {

// Seconds.
constexpr double kDoubleTap = 0.4;
constexpr double kUnread = 0.8;
constexpr double kInsists = 1.2;

// Of the screen's height. On a board that is seen from afar the next cell is farther off.
constexpr float kSamePlace = 0.025f;

}  // namespace

QuickTaps::Series& QuickTaps::At(Vector2 place) {
    const float near = kSamePlace * static_cast<float>(Input::Current().ScreenSize().Y);
    for (Series& series : _series) {
        if (Vector2::Distance(place, series.Place) < near) return series;
    }
    return _series.emplace_back(Series{place});
}

void QuickTaps::Press(Vector2 place) {
    const double now = FrameLoop::Current().Clock().UnscaledTime;
    std::erase_if(_series, [now](const Series& series) { return now > series.LastPress + kUnread; });
    Series& series = At(place);
    // The same press may be passed on to what lies below.
    if (series.LastPress < now) series.Pause = now - std::exchange(series.LastPress, now);
}

bool QuickTaps::AreFor(Object& taker, Vector2 place, std::optional<size_t> price) {
    Series& series = At(place);
    const Shown shown{taker, taker.TimesHidden(), price};
    const bool isSame = !series.Taker || series.Taker == shown;
    const double rest = isSame ? (price ? kDoubleTap : 0) : price ? kUnread : kDoubleTap;
    if (series.Pause < rest) {
        if (series.Refused != shown) {
            series.Refused = shown;
            series.RefusedSince = series.LastPress;
        }
        if (price || series.LastPress < series.RefusedSince + kInsists) return false;
    }
    series.Taker = shown;
    series.Refused = {};
    return true;
}

void QuickTaps::TurnPage() {
    for (Series& series : _series) series.Taker = Shown{};
}

}  // namespace engine
