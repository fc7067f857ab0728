#pragma once

#include <optional>
#include <string>

#include "engine/math/vector.h"
#include "engine/render/bitmap.h"
#include "engine/window/display_watch.h"

struct SDL_Window;

namespace engine {

// The game's window with its OpenGL ES 3 context. A hidden window draws the same pictures without a display.
class Window {
public:
    struct Options {
        std::string Title = "Merge Islands";
        Vector2Int Size{540, 960};
        // Allows another size with the same proportions if it suits the display better.
        bool FitsDisplay = false;
        bool Hidden = false;
        // Whether Present waits for the display. It never does for a hidden window.
        bool FollowDisplay = true;
    };

    // Throws a std::runtime_error that tells what is missing and what to install.
    explicit Window(const Options& options);
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    void SetFollowDisplay(bool follows);

    // In pixels, as drawn.
    Vector2Int Size() const;
    // Only one thread at a time can draw, at first the one that has created the window.
    void LeaveThread();
    void EnterThread();
    // Shows the finished frame.
    void Present();
    bool IsMinimized() const;
    // The icon for the desktop's lists of windows.
    void SetIcon(Bitmap picture);
    SDL_Window* Handle() const { return _window; }

private:
    SDL_Window* _window = nullptr;
    void* _context = nullptr;
    // destroyed last, since closing the window may also wait for a display that is gone
    std::optional<DisplayWatch> _watch;
};

}  // namespace engine
