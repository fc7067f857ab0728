#pragma once

#include <cstdint>
#include <optional>
#include <vector>

#include "engine/math/vector.h"

union SDL_Event;

namespace engine {

class Device;
class Input;
class Window;

// Handles the events of the window system at the start of each frame. Fingers, mouse and keys go to the input's feed;
// quitting and going to the background are reported to the device.
class WindowEvents {
public:
    WindowEvents(Window& window, Input& input, Device& device);
    WindowEvents(const WindowEvents&) = delete;
    WindowEvents& operator=(const WindowEvents&) = delete;

private:
    void Poll();
    void Take(const SDL_Event& event);
    void TakeFinger(const SDL_Event& event);
    void TakeMouseButton(const SDL_Event& event);
    void CutShort();
    void AwaitRelease();
    void FindSwallowedPress(bool isReleased);
    void SetPaused(bool paused);
    Vector2 InPixels(int x, int y) const;

    Window& _window;
    Input& _input;
    Device& _device;
    // The system's ids of the fingers that are down. Our id of a finger is its position in this list.
    std::vector<std::optional<int64_t>> _fingers;
    bool _isPaused = false;
    // Whether we have been told of the left button's release, if it was down when something else took the screen.
    enum class Release { Heard, Awaited, Due, Missed } _release = Release::Heard;
};

}  // namespace engine
