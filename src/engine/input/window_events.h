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

// Passes on what the window system reports, at the start of each frame: fingers, mouse and keys to the input's feed,
// quitting and going to the background to the device.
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
    // The system's ids of the fingers that are down; ours is the place in this list.
    std::vector<std::optional<int64_t>> _fingers;
    bool _isPaused = false;
    // Of the left button, if it was down when something else took the screen.
    enum class Release { Heard, Awaited, Due, Missed } _release = Release::Heard;
};

}  // namespace engine
