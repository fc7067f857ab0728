#pragma once

#include <optional>
#include <span>

#include "map/camera/input/screen_input.h"

namespace engine {
class Input;
struct Touch;
}  // namespace engine

namespace game {

// Converts the touches and the mouse of a frame to one common form.
class CameraInputs {
public:
    ScreenInput FirstTouch;
    ScreenInput SecondTouch;
    ScreenInput Mouse;
    ScreenInput MouseScroll;

    ScreenInput SingleScreenInput() const { return CombineAny(FirstTouch, Mouse); }
    ScreenInput DoubleScreenInput() const { return CombineBoth(FirstTouch, SecondTouch); }

    // Called once a frame. validTouches are the indices of the touches that count; clickPointerIds are the pointers
    // that were just pressed on the board.
    void Read(const engine::Input& input, std::span<const int> validTouches, std::span<const int> clickPointerIds);

private:
    struct Finger {
        std::optional<int> Id;  // empty while no finger is followed
        bool IsValid = false;
    };

    static void ReadTouch(ScreenInput& pointer, Finger& finger, const engine::Touch* touch,
                          std::span<const int> clickPointerIds);

    Finger _firstFinger;
    Finger _secondFinger;
    bool _isMouseValid = false;
};

}  // namespace game
