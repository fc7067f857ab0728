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

// Everything that is seen. With a window it draws every frame; without one only when a picture is asked for, so nothing
// but the picture may depend on being drawn.
class Graphics {
public:
    // `art` is the folder of pictures that the build makes.
    Graphics(const std::filesystem::path& art, const EngineOptions& options);
    ~Graphics();
    Graphics(const Graphics&) = delete;
    static Graphics& Current();

    // In pixels. Screen points count from the lower left corner.
    Vector2Int ScreenSize() const { return _screenSize; }
    // The same to compute with: never 0, also while the window has no size.
    Vector2 ScreenPixels() const;
    // The window opens beside the game's loading. This takes it over once it is there, and waits for it unless there is
    // a Hurry. Throws std::runtime_error, again and again, if it can't be opened.
    void TakeWindow();
    Event<Window&> WindowOpened;
    // Without a window: as if the player held another device from now on.
    void SetScreenSize(Vector2Int size) { _screenSize = size; }
    // Nobody sees what would be drawn now.
    bool IsOutOfSight() const;
    // From now on only the loop's TargetFrameRate paces the frames.
    void StopFollowingDisplay();

    const SpriteLibrary& Sprites() const;
    // To fetch pictures ahead and free them; showing one needs neither.
    ArtPages& Art();
    MaterialLibrary& Materials();
    const FontLibrary& Fonts() const;
    GlyphCache& Glyphs();
    // The working cameras, in the order in which they were enabled.
    const std::vector<Camera*>& Cameras() const { return _cameras; }

    // Raised for each picture, after the scenes' Drawables: canvases add themselves to the one order here.
    Event<DrawList&> Drawing;

    // What the screen would show now, as quads. Needs no graphics driver.
    DrawList& Collect();
    // Draws that. Throws std::logic_error with Display::None.
    void Draw() { DrawFrame(false); }
    // The same, as a picture: Capture().WritePng("board.png")
    Bitmap Capture();
    // What is on the screen now melts into what comes next.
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
