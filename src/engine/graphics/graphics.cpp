#include "engine/graphics/graphics.h"

#include <stdexcept>

#include "engine/graphics/camera.h"
#include "engine/graphics/draw_scenes.h"
#include "engine/graphics/material_library.h"
#include "engine/loop/frame_loop.h"
#include "engine/loop/hurry.h"
#include "engine/render/art_pages.h"
#include "engine/render/draw_list.h"
#include "engine/render/renderer.h"
#include "engine/render/sprite_library.h"
#include "engine/resources/resources.h"
#include "engine/text/font_library.h"
#include "engine/text/glyph_cache.h"
#include "engine/window/window.h"

namespace engine {
namespace {

Graphics* currentGraphics = nullptr;

std::filesystem::path FontFolder() {
    for (const auto& folder : Resources::Current().Folders()) {
        if (std::filesystem::is_directory(folder / "fonts")) return folder / "fonts";
    }
    throw std::runtime_error("The folder content/fonts is missing");
}

}  // namespace

struct Graphics::Libraries {
    SpriteLibrary Sprites;
    RunningPages Pages;
    ArtPages Art{Sprites};
    MaterialLibrary Materials{};
    FontLibrary Fonts{FontFolder()};
    GlyphCache Glyphs{Pages};
    DrawList List{};
};

struct Graphics::Output {
    Window Surface;
    std::optional<Renderer> Painter{};
    std::chrono::steady_clock::time_point LastShown{};
};

Graphics::Graphics(const std::filesystem::path& art, Display output, Vector2Int screenSize)
    : _display(output),
      _screenSize(screenSize),
      _libraries(new Libraries{SpriteLibrary(art), RunningPages(PageSizeFor(screenSize))}) {
    if (currentGraphics) throw std::logic_error("the graphics exist already");
    if (output == Display::Window) {
        _output.reset(new Output{Window({.Size = screenSize})});
        _screenSize = _output->Surface.Size();
        FrameLoop& loop = FrameLoop::Current();
        // Input has just heard of a new size.
        loop.On(Phase::Waits, [this] { _screenSize = _output->Surface.Size(); });
        loop.On(Phase::Draw, [this] {
            if (Hurry::IsOn() && std::chrono::steady_clock::now() < _output->LastShown + Hurry::kBetweenPictures)
                return;
            Draw();
            _output->Surface.Present();
            _output->LastShown = std::chrono::steady_clock::now();
        });
    }
    currentGraphics = this;
}

Graphics::~Graphics() { currentGraphics = nullptr; }

Graphics& Graphics::Current() {
    if (!currentGraphics) throw std::logic_error("pictures need the engine's Graphics: make an Engine first");
    return *currentGraphics;
}
bool Graphics::Exists() { return currentGraphics != nullptr; }

Vector2 Graphics::ScreenPixels() const {
    return {static_cast<float>(std::max(_screenSize.X, 1)), static_cast<float>(std::max(_screenSize.Y, 1))};
}

Window* Graphics::ShownWindow() const { return _display == Display::Window ? &_output->Surface : nullptr; }
const SpriteLibrary& Graphics::Sprites() const { return _libraries->Sprites; }
ArtPages& Graphics::Art() { return _libraries->Art; }
MaterialLibrary& Graphics::Materials() { return _libraries->Materials; }
const FontLibrary& Graphics::Fonts() const { return _libraries->Fonts; }
GlyphCache& Graphics::Glyphs() { return _libraries->Glyphs; }

DrawList& Graphics::Collect() {
    DrawList& list = _libraries->List;
    auto collect = [&] {
        list.Begin(_screenSize);
        _libraries->Glyphs.BeginFrame();
        DrawScenes(list);
        Drawing(list);
    };
    collect();
    // No frame is shown with letters missing.
    if (_libraries->Glyphs.IsFull()) collect();
    return list;
}

void Graphics::Draw() {
    if (_display == Display::None) throw std::logic_error("this run draws nothing: start it with Display::Hidden");
    if (!_output) _output.reset(new Output{Window({.Size = _screenSize, .Hidden = true})});
    // A window that has grown needs the finer pictures; one that shrinks again keeps them.
    if (int size = PageSizeFor(_screenSize); size > _libraries->Pages.Size()) {
        _output->Painter.reset();
        _libraries->Pages.Resize(size);
    }
    if (!_output->Painter) _output->Painter.emplace(_output->Surface, _libraries->Art, _libraries->Pages);
    const Camera* camera = Camera::Main();
    _output->Painter->Draw(Collect(), camera ? camera->Background : Color{0, 0, 0});
}

Bitmap Graphics::Capture() {
    Draw();
    return _output->Painter->Capture();
}

}  // namespace engine
