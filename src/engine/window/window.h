#pragma once

#include <optional>
#include <string>

#include "engine/math/vector.h"
#include "engine/render/bitmap.h"
#include "engine/window/display_watch.h"

struct SDL_Window;

namespace engine {

// The one window with its OpenGL ES 3 context. A hidden one draws the same pictures without any display.
class Window {
public:
    struct Options {
        std::string Title = "Merge Islands";
        Vector2Int Size{540, 960};
        // Another size of that shape is as good, if it suits the display better.
        bool FitsDisplay = false;
        bool Hidden = false;
        // Waits for the display in Present; never for a hidden window.
        bool FollowDisplay = true;
    };

    // Throws std::runtime_error that says what is missing and what to install.
    explicit Window(const Options& options);
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    void SetFollowDisplay(bool follows);

    // In pixels, as drawn.
    Vector2Int Size() const;
    // One thread at a time draws: at first the one that made the window.
    void LeaveThread();
    void EnterThread();
    // Shows the finished frame.
    void Present();
    bool IsMinimized() const;
    // For the desktop's lists of windows.
    void SetIcon(Bitmap picture);
    SDL_Window* Handle() const { return _window; }

private:
    SDL_Window* _window = nullptr;
    void* _context = nullptr;
    std::optional<DisplayWatch> _watch;  // ends last: also closing may wait for a display that is gone
};

}  // namespace engine
