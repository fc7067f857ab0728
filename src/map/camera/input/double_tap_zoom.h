#pragma once

#include "map/camera/input/screen_input.h"

namespace game {

enum class DoubleTapZoomStage { Waiting = 0, Tapped = 1, WaitingSecond = 2, Simulating = 3, Released = 4 };

// Recognises the one-handed zoom: tap, touch again, and drag up or down.
class DoubleTapZoom {
public:
    struct Rules {
        float TapMaxDistance = 0;
        float WaitTime = 0;
        bool ValidateInput = false;
    };
    enum class Step {
        Passed,   // the touches can pan and pinch
        Taken,    // this frame belongs to the gesture
        Zooming,  // the same, and the finger's movement zooms around TapPosition
    };

    Step Advance(const ScreenInput& first, const ScreenInput& second, double time, const Rules& rules);
    void Reset() { _stage = DoubleTapZoomStage::Released; }

    engine::Vector2 TapPosition() const { return _tapPosition; }

private:
    DoubleTapZoomStage _stage = DoubleTapZoomStage::Waiting;
    engine::Vector2 _tapPosition;
    double _tapTime = 0;
};

}  // namespace game
