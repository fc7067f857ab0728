/*
 * Measures how long the opening gesture is held, frame by frame, and raises OnActivate when the
 * time is up.
 */
#include "debug/menu/cheat_activator.h"

#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"

namespace game {

using namespace engine;

void TimedHoldCheatActivator::Update() {
    constexpr int kFingers = 3;
    constexpr float kHoldTime = 1;

    const Input& input = Input::Current();
    if (input.TouchCount() < kFingers && !input.IsHeld(MouseButton::Right)) {
        // Letting go even for one frame makes the next hold start from the full time.
        _delayStarted = false;
    } else if (!std::exchange(_delayStarted, true)) {
        // The first frame of a hold only sets the timer, and the countdown begins with the next.
        _timer = kHoldTime;
    } else {
        _timer -= FrameLoop::Current().Clock().Delta;
        if (_timer <= 0) ActivateHandler();
    }
}

}  // namespace game
