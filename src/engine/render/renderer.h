#pragma once

#include <cstdint>
#include <vector>

#include "engine/math/color.h"
#include "engine/render/bitmap.h"
#include "engine/render/changed_areas.h"
#include "engine/render/texture_pages.h"

namespace engine {

class ArtPages;
class DrawList;
class Window;

// Draws the sorted frame with OpenGL ES 3, in one call. Keeps the last frame and draws only the parts that differ from
// it.
class Renderer {
public:
    // The resolution of the art follows the size of the running pages. Throws std::runtime_error if the driver refuses.
    // Doesn't change `art` or `pages` before the first Draw, so it may be created on another thread.
    Renderer(Window& window, ArtPages& art, RunningPages& pages);
    ~Renderer();
    Renderer(const Renderer&) = delete;
    Renderer& operator=(const Renderer&) = delete;

    // Makes the driver do work now that it would do with the first frame.
    void WarmUp();
    // With isInARun, a frame in which a window appears draws only the window, since there is enough to do. What is
    // below stays as it was shown last.
    void Draw(DrawList& list, Color background, bool isInARun = false);
    // The drawn frame. To be called before Window::Present.
    Bitmap Capture() const;
    // The same, about 60 pixels wide and blurred. Empty before the first frame.
    Bitmap CaptureSmall() const;

private:
    struct Layer {
        uint32_t Texture;
        int Index;
    };

    void MakeProgram();
    void MakeTexture(int pages);
    Layer LayerOf(int page) const;
    void MoveArt();
    void SendArt();
    void SendUploads();
    void GrowIndices(size_t quads);
    void PrepareKeptFrame(Vector2Int screen, Color background);
    void PaintChanges(bool clears = true);
    void Paint(const ChangedAreas::Area& area);
    void ShowKeptFrame();

    Window& _window;
    ArtPages& _art;
    RunningPages& _pages;
    uint32_t _program = 0;
    int _screenUniform = -1;
    // The first texture has the running pages and the first pages of art. Each later page of art has its own texture.
    std::vector<uint32_t> _textures;
    int _pagesInFirst = 0;
    bool _hasDrawn = false;
    uint32_t _vertexArray = 0;
    uint32_t _vertices = 0;
    uint32_t _indices = 0;
    size_t _indexedQuads = 0;

    uint32_t _keptFrame = 0;
    uint32_t _keptPixels = 0;
    Vector2Int _keptSize;
    Color _keptBackground;
    uint32_t _keptGeneration = 0;  // of the running pages
    std::vector<Quad> _sorted;
    std::vector<Quad> _located;
    ChangedAreas _changes;
    bool _isDimmed = false;
};

}  // namespace engine
