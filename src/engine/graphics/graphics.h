#pragma once

#include <filesystem>
#include <memory>
#include <vector>

#include "engine/events/event.h"
#include "engine/host/engine.h"
#include "engine/math/vector.h"
#include "engine/render/bitmap.h"

namespace engine {

class Afterimage;
class ArtPages;
class Camera;
class DrawList;
class FontLibrary;
class GlyphCache;
class MaterialLibrary;
class SpriteLibrary;
class Window;

// Draws the game. With a window, it draws every frame. Without one, it draws only when a picture is requested, so
// nothing else may depend on being drawn.
class Graphics {
public:
    // `art` is the folder of pictures that the build makes.
    Graphics(const std::filesystem::path& art, const EngineOptions& options);
    ~Graphics();
    Graphics(const Graphics&) = delete;
    static Graphics& Current();

    // In pixels. Screen points count from the lower left corner.
    Vector2Int ScreenSize() const { return _screenSize; }
    // The same for calculations: never 0, even while the window has no size.
    Vector2 ScreenPixels() const;
    // The window opens while the game loads. This takes it over when it is ready. Unless there is a Hurry, it waits for
    // that. Throws std::runtime_error at each call if the window can't be opened.
    void TakeWindow();
    Event<Window&> WindowOpened;
    // For runs without a window: simulates another screen from now on.
    void SetScreenSize(Vector2Int size) { _screenSize = size; }
    // Whether the window is minimized, so that nothing can be seen.
    bool IsOutOfSight() const;
    // Makes the frame rate depend only on the loop's TargetFrameRate.
    void StopFollowingDisplay();

    const SpriteLibrary& Sprites() const;
    // For loading pictures in advance and freeing them. Showing a picture needs neither.
    ArtPages& Art();
    MaterialLibrary& Materials();
    const FontLibrary& Fonts() const;
    GlyphCache& Glyphs();
    // The working cameras, in the order in which they were enabled.
    const std::vector<Camera*>& Cameras() const { return _cameras; }

    // Raised for each frame after the scenes' Drawables. Canvases add their content here.
    Event<DrawList&> Drawing;

    // Collects what the screen would show now, as quads. Needs no graphics driver.
    DrawList& Collect();
    // Draws the present frame. Throws std::logic_error with Display::None.
    void Draw() { DrawFrame(false); }
    // Draws the frame and returns it as a picture: Capture().WritePng("board.png")
    Bitmap Capture();
    // Fades from the picture that is on the screen now to the next ones.
    void MeltLastFrame(float seconds);

private:
    friend class Camera;
    struct Libraries;
    struct Output;
    struct Opening;

    void OpenWindow(const EngineOptions& options);
    void AwaitWindow();
    void ShowFrame();
    void DrawFrame(bool isInARun);

    const Display _display;
    Vector2Int _screenSize;
    std::unique_ptr<Libraries> _libraries;
    std::unique_ptr<Output> _output;
    std::unique_ptr<Opening> _opening;
    std::unique_ptr<Afterimage> _afterimage;
    std::vector<Camera*> _cameras;
};

}  // namespace engine
