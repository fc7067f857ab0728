/*
 * Owns the picture libraries, the window and the renderer, and turns the scenes into frames. With
 * a window, the constructor starts to open it and hooks into the frame loop, whose draw phase
 * takes the window over when it is ready and then shows frames. Without one, the first requested
 * picture creates a hidden window. Both ways meet in DrawFrame, which gathers quads through
 * Collect and passes them to the renderer.
 */
#include "engine/graphics/graphics.h"

#include <future>
#include <stdexcept>

#include "engine/graphics/afterimage.h"
#include "engine/graphics/camera.h"
#include "engine/graphics/draw_scenes.h"
#include "engine/graphics/material_library.h"
#include "engine/loop/frame_loop.h"
#include "engine/loop/hurry.h"
#include "engine/render/art_pages.h"
#include "engine/render/draw_list.h"
#include "engine/render/read_picture.h"
#include "engine/render/renderer.h"
#include "engine/render/sprite_library.h"
#include "engine/resources/resources.h"
#include "engine/text/font_library.h"
#include "engine/text/glyph_cache.h"
#include "engine/window/window.h"

namespace engine {
namespace {

Graphics* currentGraphics = nullptr;

// The window opens on its own thread, since loading the graphics driver takes as long as loading the game. Other
// systems allow windows only on the first thread.
#ifdef __linux__
constexpr std::launch kOpeningOfTheWindow = std::launch::async;
#else
constexpr std::launch kOpeningOfTheWindow = std::launch::deferred;
#endif

std::filesystem::path FontFolder() {
    for (const auto& folder : Resources::Current().Folders()) {
        if (std::filesystem::is_directory(folder / "fonts")) return folder / "fonts";
    }
    throw std::runtime_error("The folder content/fonts is missing");
}

}  // namespace

// The order matters: Art is built from Sprites and Glyphs from Pages, so those two are declared
// first and destroyed last.
struct Graphics::Libraries {
    SpriteLibrary Sprites;
    RunningPages Pages;
    ArtPages Art{Sprites};
    MaterialLibrary Materials{};
    FontLibrary Fonts{FontFolder()};
    GlyphCache Glyphs{Pages};
    DrawList List{};
};

// The renderer is built from the window and, being declared after it, is destroyed before it.
struct Graphics::Output {
    Window Surface;
    std::optional<Renderer> Painter{};
    std::chrono::steady_clock::time_point LastShown{};
};

struct Graphics::Opening {
    std::future<std::unique_ptr<Output>> Result;
    std::exception_ptr Failure{};
};

Graphics::Graphics(const std::filesystem::path& art, const EngineOptions& options)
    : _display(options.Output),
      _screenSize(options.ScreenSize),
      _libraries(new Libraries{SpriteLibrary(art), RunningPages(PageSizeFor(_screenSize))}) {
    // The pointer is set at the very end, and a constructor that throws runs no destructor. A
    // second Graphics that fails here thus leaves the first one current.
    if (currentGraphics) throw std::logic_error("the graphics exist already");
    if (_display == Display::Window) OpenWindow(options);
    currentGraphics = this;
}

void Graphics::OpenWindow(const EngineOptions& options) {
    // The options are copied because this may run after the constructor has returned. The
    // libraries stay at one address on the heap, so a reference is enough.
    auto open = [options, &libraries = *_libraries] {
        std::unique_ptr<Output> output(
            new Output{Window({.Size = options.ScreenSize, .FitsDisplay = options.FitsDisplay})});
        if (!options.Icon.empty()) output->Surface.SetIcon(ReadPicture(libraries.Sprites, options.Icon));
        output->Painter.emplace(output->Surface, libraries.Art, libraries.Pages).WarmUp();
        // Pairs with EnterThread in AwaitWindow, where the thread that draws takes the window
        // over.
        output->Surface.LeaveThread();
        return output;
    };
    // The future of an asynchronous task waits for it when destroyed. Since _opening is declared
    // after _libraries, it goes first, and the task never outlives the libraries it uses.
    _opening.reset(new Opening{std::async(kOpeningOfTheWindow, open)});
    FrameLoop& loop = FrameLoop::Current();
    // In this phase, since the input has just received a new window size.
    loop.On(Phase::Waits, [this] {
        if (_output) _screenSize = _output->Surface.Size();
    });
    loop.On(Phase::Draw, [this] { ShowFrame(); });
}

void Graphics::StopFollowingDisplay() {
    if (_output) _output->Surface.SetFollowDisplay(false);
}

void Graphics::TakeWindow() {
    if (!_opening) return;
    // A deferred opening reports "deferred" rather than "timeout", so it counts as ready and runs
    // inside AwaitWindow. After a failure the future is no longer valid, which also leads there,
    // to throw the kept exception again.
    const bool isOnItsWay =
        _opening->Result.valid() && _opening->Result.wait_for(std::chrono::seconds(0)) == std::future_status::timeout;
    if (!isOnItsWay || !Hurry::IsOn()) AwaitWindow();
}

void Graphics::AwaitWindow() {
    if (_opening->Failure) std::rethrow_exception(_opening->Failure);
    if (_opening->Result.wait_for(std::chrono::seconds(0)) == std::future_status::timeout) {
        // While waiting, read the pictures of the first frame.
        DrawList& list = Collect();
        std::vector<Quad> frame(list.QuadCount());
        list.WriteSorted(frame.data());
        _libraries->Art.ReadAhead(frame, _libraries->Pages.FirstLevel());
    }
    try {
        // A future gives its result once, even if that is an exception. The failure is therefore
        // stored for later calls.
        std::unique_ptr<Output> opened = _opening->Result.get();
        opened->Surface.EnterThread();
        _output = std::move(opened);
    } catch (...) {
        _opening->Failure = std::current_exception();
        throw;
    }
    // Cleared before the event is raised, so that a handler which draws finds the window in place
    // and doesn't wait for it again.
    _opening.reset();
    _screenSize = _output->Surface.Size();
    WindowOpened(_output->Surface);
}

bool Graphics::IsOutOfSight() const { return _output && _output->Surface.IsMinimized(); }

void Graphics::ShowFrame() {
    TakeWindow();
    if (!_output || IsOutOfSight()) return;
    // In a Hurry, frames that come too soon after the last shown one are skipped, not delayed.
    if (Hurry::IsOn() && std::chrono::steady_clock::now() < _output->LastShown + Hurry::kBetweenPictures) return;
    DrawFrame(true);
    _output->Surface.Present();
    _output->LastShown = std::chrono::steady_clock::now();
}

Graphics::~Graphics() { currentGraphics = nullptr; }

Graphics& Graphics::Current() {
    if (!currentGraphics) throw std::logic_error("pictures need the engine's Graphics: make an Engine first");
    return *currentGraphics;
}

Vector2 Graphics::ScreenPixels() const {
    return {static_cast<float>(std::max(_screenSize.X, 1)), static_cast<float>(std::max(_screenSize.Y, 1))};
}

const SpriteLibrary& Graphics::Sprites() const { return _libraries->Sprites; }
ArtPages& Graphics::Art() { return _libraries->Art; }
MaterialLibrary& Graphics::Materials() { return _libraries->Materials; }
const FontLibrary& Graphics::Fonts() const { return _libraries->Fonts; }
GlyphCache& Graphics::Glyphs() { return _libraries->Glyphs; }

// Returns the same list at each call, so the next call overwrites what an earlier reference shows.
// Handlers of Drawing can run twice for one frame and must add the same content both times.
DrawList& Graphics::Collect() {
    DrawList& list = _libraries->List;
    auto collect = [&] {
        list.Begin(_screenSize);
        _libraries->Glyphs.BeginFrame();
        DrawScenes(list);
        Drawing(list);
        if (_afterimage && !_afterimage->Draw(list)) _afterimage.reset();
    };
    collect();
    // When the cache of letters was full, some are missing in the list. The second pass has them all.
    if (_libraries->Glyphs.IsFull()) collect();
    return list;
}

void Graphics::DrawFrame(bool isInARun) {
    if (_display == Display::None) throw std::logic_error("this run draws nothing: start it with Display::Hidden");
    if (_opening) AwaitWindow();
    if (!_output) _output.reset(new Output{Window({.Size = _screenSize, .Hidden = true})});
    // A larger window needs larger pictures. They are kept when it shrinks again.
    if (int size = PageSizeFor(_screenSize); size > _libraries->Pages.Size()) {
        // The renderer was made for the pages at their old size, so it is dropped before they
        // change and made again below.
        _output->Painter.reset();
        _libraries->Pages.Resize(size);
    }
    if (!_output->Painter) _output->Painter.emplace(_output->Surface, _libraries->Art, _libraries->Pages);
    const Camera* camera = Camera::Main();
    _output->Painter->Draw(Collect(), camera ? camera->Background : Color{0, 0, 0}, isInARun);
}

Bitmap Graphics::Capture() {
    Draw();
    // Draw has either thrown or left both a window and a renderer, so neither needs a check here.
    return _output->Painter->Capture();
}

void Graphics::MeltLastFrame(float seconds) {
    if (!_output || !_output->Painter) return;
    const Bitmap small = _output->Painter->CaptureSmall();
    if (small.Width > 0) _afterimage = std::make_unique<Afterimage>(_libraries->Pages, small, seconds);
}

}  // namespace engine
