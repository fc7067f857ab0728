/*
 * Each call moves a state machine on by at most one stage and tells the caller who owns the
 * touches. Any failed condition leads to Released, which waits until the finger is lifted before a
 * new tap can begin.
 */
#include "map/camera/input/double_tap_zoom.h"

namespace game {

using namespace engine;

DoubleTapZoom::Step DoubleTapZoom::Advance(const ScreenInput& first, const ScreenInput& second, double time,
                                           const Rules& rules) {
    using enum DoubleTapZoomStage;
    auto enter = [this](DoubleTapZoomStage stage, Step step) {
        _stage = stage;
        return step;
    };
    if (second.Active) return enter(Released, Step::Passed);

    // Counted from the first press, not from its release: with a WaitTime of 0.3, a tap at 10.0
    // needs its second touch by 10.3.
    bool isLate = time - _tapTime > rules.WaitTime;
    switch (_stage) {
        case Released:
            if (!first.Active) _stage = Waiting;
            break;
        case Waiting:
            if (!first.Pressed) break;
            _tapPosition = first.Position;
            _tapTime = time;
            return enter(Tapped, Step::Taken);
        case Tapped:
            if (!first.Active) return enter(WaitingSecond, Step::Taken);
            // A finger that stays or strays is a drag, so its touches are passed on from this
            // frame.
            if (isLate || Vector2::Distance(first.Position, _tapPosition) > rules.TapMaxDistance) _stage = Released;
            break;
        case WaitingSecond:
            if (isLate) return enter(Released, Step::Passed);
            if (rules.ValidateInput ? first.ActiveAndValid : first.Active) return enter(Simulating, Step::Zooming);
            break;
        case Simulating: return first.Active ? Step::Zooming : enter(Released, Step::Passed);
    }
    return Step::Passed;
}

}  // namespace game
