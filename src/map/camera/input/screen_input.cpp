/*
 * Merges two pointers into one, so that callers can treat a finger and the mouse, or two fingers,
 * alike.
 */
#include "map/camera/input/screen_input.h"

namespace game {

ScreenInput CombineAny(const ScreenInput& first, const ScreenInput& second) {
    ScreenInput any = first.Active ? first : second.Active ? second : ScreenInput{};
    // The flags come from both, even if neither is active: a mouse button just let go is no longer
    // held, but its Released must still get through.
    any.ActiveAndValid = first.ActiveAndValid || second.ActiveAndValid;
    any.Pressed = first.Pressed || second.Pressed;
    any.Holds = first.Holds || second.Holds;
    any.Released = first.Released || second.Released;
    return any;
}

ScreenInput CombineBoth(const ScreenInput& first, const ScreenInput& second) {
    // Pressed and Released need both in the same frame. The means only make sense while both are
    // active, since an empty pointer counts as position 0.
    return {.Active = first.Active && second.Active,
            .ActiveAndValid = first.ActiveAndValid && second.ActiveAndValid,
            .Pressed = first.Pressed && second.Pressed,
            .Holds = first.Holds && second.Holds,
            .Released = first.Released && second.Released,
            .Position = (first.Position + second.Position) / 2,
            .PreviousPosition = (first.PreviousPosition + second.PreviousPosition) / 2,
            .DeltaPosition = (first.DeltaPosition + second.DeltaPosition) / 2};
}

}  // namespace game
