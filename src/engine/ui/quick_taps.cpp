#include "engine/ui/quick_taps.h"

#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"

namespace engine {
namespace {

constexpr double kFromPress = 0.51, kFromLift = 0.41;  // seconds until the second press, at most

double Now() { return FrameLoop::Current().Clock().UnscaledTime; }

}  // namespace

bool QuickTaps::MayBeFor(const Object& thing, Vector2 place) const {
    constexpr float kSamePlace = 16;  // 2 mm on a phone
    const float near = kSamePlace * Input::Current().GestureScale(0);
    const double now = Now();
    // If it was pressed in this frame, an overlay has passed the same press on.
    const bool isSoon = _pressedAt < now && now <= _pressedAt + kFromPress && !IsCalm();
    const bool isSecond = isSoon && Vector2::Distance(place, _place) < near;
    return !isSecond || _taker == &thing;
}

bool QuickTaps::IsCalm() const { return Now() > _liftedAt + kFromLift; }

void QuickTaps::GiveTo(Object& taker, Vector2 place) {
    _place = place;
    _pressedAt = Now();
    _taker = &taker;
}

void QuickTaps::Lift() { _liftedAt = Now(); }

}  // namespace engine
