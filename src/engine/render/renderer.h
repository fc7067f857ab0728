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

// Draws the sorted frame with OpenGL ES 3: in one call, or only where it differs from the last one, which it keeps.
class Renderer {
public:
    // The art is drawn as fine as the running pages are large. Throws std::runtime_error if the driver refuses.
    // Until the first Draw it changes neither, so it may be made on another thread.
    Renderer(Window& window, ArtPages& art, RunningPages& pages);
    ~Renderer();
    Renderer(const Renderer&) = delete;
    Renderer& operator=(const Renderer&) = delete;

    // Lets the driver do now what it would put off until the first frame.
    void WarmUp();
    // In a run of frames, the one that brings a window has enough to do: what lies beneath stays as it was just shown.
    void Draw(DrawList& list, Color background, bool isInARun = false);
    // The frame as drawn; call it before Window::Present.
    Bitmap Capture() const;
    // The same, some 60 pixels wide and blurred; empty before the first frame.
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
    // The first one has the running pages and the first pages of art; each page that art gains later has its own.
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
