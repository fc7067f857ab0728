/*
 * Draws sorted quads into an offscreen frame that is kept from one Draw to the next, repaints the
 * areas that changed and copies the result to the window's frame. Draw first lets the art find its
 * places, then adds textures, moves and sends art, sends the running pages and paints last, since
 * painting samples all of these. LayerOf turns a page number into the texture and layer that hold
 * it. The constructor binds the vertex array and the vertex buffer, and GrowIndices and
 * PaintChanges rely on both still being bound.
 */
#include "engine/render/renderer.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <cstddef>
#include <span>
#include <stdexcept>
#include <string>

#include "engine/render/art_file.h"
#include "engine/render/art_pages.h"
#include "engine/render/draw_list.h"
#include "engine/strings/format.h"
#include "engine/window/window.h"

namespace engine {
namespace {

// Positions are pixels from the lower left corner of the screen. pageAndLevel packs two numbers:
// if LEVEL_STEP were 100, then 203 would be page 3 at level 2. The level is flat so that
// interpolation can't turn it into a fraction.
constexpr const char* kVertexShader = R"(
uniform vec2 Screen;
uniform float RunningPageSteps;
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 texel;
layout(location = 2) in vec4 color;
layout(location = 3) in vec2 effects;
layout(location = 4) in float pageAndLevel;
out vec3 texturePlace;
flat out float level;
out vec4 paint;
out vec2 greyAndLighten;
void main() {
    gl_Position = vec4(position / Screen * 2.0 - 1.0, 0, 1);
    level = floor(pageAndLevel / LEVEL_STEP);
    float page = pageAndLevel - level * LEVEL_STEP;
    // A texture of one page has that one for every number.
    texturePlace = vec3(texel / (page < FIRST_ART_PAGE ? RunningPageSteps : 65536.0), page);
    paint = color;
    greyAndLighten = effects / 255.0;
}
)";

// Colours are premultiplied by alpha, so white is the alpha repeated three times, and the second
// mix moves towards that. Effects of 0 and 0 leave the pixel as it is; a full second one gives
// white with the same alpha. Since paint multiplies all four parts, its colour has to be
// premultiplied too for ordinary blending.
constexpr const char* kFragmentShader = R"(
// Half precision is emulated, slowly, where no graphics card draws.
precision highp float;
precision highp sampler2DArray;
uniform sampler2DArray Pages;
in highp vec3 texturePlace;
flat in highp float level;
in vec4 paint;
in vec2 greyAndLighten;
out vec4 result;
void main() {
    vec4 pixel = textureLod(Pages, texturePlace, level);
    pixel.rgb = mix(pixel.rgb, vec3(dot(pixel.rgb, vec3(0.3, 0.59, 0.11))), greyAndLighten.x);
    pixel.rgb = mix(pixel.rgb, vec3(pixel.a), greyAndLighten.y);
    result = pixel * paint;
}
)";

uint32_t Compile(GLenum kind, const char* source) {
    // GLSL wants #version before everything else, so the constants go between it and the source.
    // They come from the same C++ values that Paint uses to split page and level.
    const std::string constants =
        Format("#define FIRST_ART_PAGE {0}.0\n#define LEVEL_STEP {1}.0\n", kRunningPages, kLevelStep);
    const char* parts[] = {"#version 300 es\n", constants.c_str(), source};
    uint32_t shader = glCreateShader(kind);
    glShaderSource(shader, 3, parts, nullptr);
    // Success isn't checked here. A shader that didn't compile makes the link fail, and
    // MakeProgram then reads its log.
    glCompileShader(shader);
    return shader;
}

// The first quad that darkens the whole screen, as below a window. If there is none, the number of quads.
size_t FindDimming(std::span<const Quad> frame, Vector2Int screen) {
    // Allows a gap of one pixel at each edge: on a screen of 800 by 600, a quad from 1, 1 to 799,
    // 599 still counts. Corners 0 and 2 are the lower left and upper right ones; 1 and 3 are
    // tested too, so that a slanted quad doesn't pass.
    const auto right = static_cast<float>(screen.X - 1), top = static_cast<float>(screen.Y - 1);
    auto dims = [right, top](const Quad& quad) {
        const Vertex &low = quad[0], &high = quad[2];
        return low.Sheet < kRunningPages && low.Opacity < 255 && low.X <= 1 && low.Y <= 1 && high.X >= right &&
               high.Y >= top && quad[1].X >= right && quad[3].Y >= top;
    };
    return std::ranges::find_if(frame, dims) - frame.begin();
}

Bitmap Read(uint32_t frame, Vector2Int size) {
    Bitmap upsideDown(size.X, size.Y), image(size.X, size.Y);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, frame);
    // OpenGL returns the lowest row first while a Bitmap starts with the top one, so the rows are
    // swapped below.
    glReadPixels(0, 0, size.X, size.Y, GL_RGBA, GL_UNSIGNED_BYTE, upsideDown.Pixels.data());
    glBindFramebuffer(GL_READ_FRAMEBUFFER, 0);
    size_t row = size_t(size.X) * 4;
    for (int y = 0; y < size.Y; ++y) std::copy_n(upsideDown.At(0, size.Y - 1 - y), row, image.At(0, y));
    // Blending also changes the alpha of the frame, which would make parts of the picture
    // see-through.
    for (size_t i = 3; i < image.Pixels.size(); i += 4) image.Pixels[i] = 255;
    return image;
}

// Replaces each pixel by the mean of itself and its neighbours.
void Soften(Bitmap& image) {
    // The sums need the unchanged neighbours, so they read from a copy. At the edges, clamping
    // repeats pixels and keeps the count at nine: a corner pixel counts four times, its two direct
    // neighbours twice and the diagonal one once.
    const Bitmap sharp = image;
    for (int y = 0; y < image.Height; ++y)
        for (int x = 0; x < image.Width; ++x)
            for (int part = 0; part < 4; ++part) {
                int sum = 0;
                for (int dy = -1; dy <= 1; ++dy)
                    for (int dx = -1; dx <= 1; ++dx)
                        sum += sharp.At(std::clamp(x + dx, 0, image.Width - 1),
                                        std::clamp(y + dy, 0, image.Height - 1))[part];
                image.At(x, y)[part] = static_cast<uint8_t>(sum / 9);
            }
}

}  // namespace

Renderer::Renderer(Window& window, ArtPages& art, RunningPages& pages) : _window(window), _art(art), _pages(pages) {
    MakeProgram();
    // Fixed from here on, because a texture made by glTexStorage3D can't grow. Pages of art that
    // are added later get textures of their own.
    _pagesInFirst = kRunningPages + _art.PageCount();
    MakeTexture(_pagesInFirst);
    glGenVertexArrays(1, &_vertexArray);
    // The vertex array records the attributes and the index buffer, so it has to be bound before
    // either is set up.
    glBindVertexArray(_vertexArray);
    glGenBuffers(1, &_vertices);
    glGenBuffers(1, &_indices);
    glBindBuffer(GL_ARRAY_BUFFER, _vertices);
    // With toOne, bytes from 0 to 255 arrive in the shader as 0 to 1. Only the colour uses it; the
    // shader divides the effects itself and takes the other numbers as they are.
    auto attribute = [](GLuint index, GLint count, GLenum type, bool toOne, size_t offset) {
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, count, type, toOne, sizeof(Vertex), reinterpret_cast<const void*>(offset));
    };
    attribute(0, 2, GL_FLOAT, false, offsetof(Vertex, X));
    attribute(1, 2, GL_UNSIGNED_SHORT, false, offsetof(Vertex, U));
    attribute(2, 4, GL_UNSIGNED_BYTE, true, offsetof(Vertex, Red));
    attribute(3, 2, GL_UNSIGNED_BYTE, false, offsetof(Vertex, Grey));
    attribute(4, 1, GL_UNSIGNED_SHORT, false, offsetof(Vertex, Sheet));
    GrowIndices(4096);
    glGenFramebuffers(1, &_keptFrame);
    glGenRenderbuffers(1, &_keptPixels);
}

Renderer::~Renderer() {
    glDeleteFramebuffers(1, &_keptFrame);
    glDeleteRenderbuffers(1, &_keptPixels);
    glDeleteTextures(static_cast<GLsizei>(_textures.size()), _textures.data());
    glDeleteBuffers(1, &_vertices);
    glDeleteBuffers(1, &_indices);
    glDeleteVertexArrays(1, &_vertexArray);
    glDeleteProgram(_program);
}

void Renderer::MakeProgram() {
    _program = glCreateProgram();
    uint32_t shaders[] = {Compile(GL_VERTEX_SHADER, kVertexShader), Compile(GL_FRAGMENT_SHADER, kFragmentShader)};
    for (uint32_t shader : shaders) glAttachShader(_program, shader);
    glLinkProgram(_program);
    int linked = 0;
    glGetProgramiv(_program, GL_LINK_STATUS, &linked);
    if (!linked) {
        std::string log(4096, '\0');
        // Stops at the first shader with a log, so that the log of the second one doesn't
        // overwrite it. If neither has one, the message ends without details.
        for (uint32_t shader : shaders) {
            GLsizei length = 0;
            glGetShaderInfoLog(shader, 4096, &length, log.data());
            if (length > 0) break;
        }
        throw std::runtime_error("The graphics driver refuses our shaders: " + std::string(log.c_str()));
    }
    // An attached shader is only marked here and is freed together with the program.
    for (uint32_t shader : shaders) glDeleteShader(shader);
    // There is only one shader program, and the compiler would keep several megabytes.
    glReleaseShaderCompiler();
    glUseProgram(_program);
    // glUniform1f writes to the program in use, so this has to follow glUseProgram.
    glUniform1f(glGetUniformLocation(_program, "RunningPageSteps"), static_cast<float>(_pages.Size()) * kTexelSteps);
    _screenUniform = glGetUniformLocation(_program, "Screen");
}

void Renderer::MakeTexture(int pages) {
    uint32_t texture = 0;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D_ARRAY, texture);
    // Levels finer than FirstLevel() aren't stored, so level 0 of the texture is FirstLevel() of
    // the art. If that is 1, level 3 of the art is level 2 here. MoveArt and SendArt subtract the
    // same number.
    glTexStorage3D(GL_TEXTURE_2D_ARRAY, kPageLevels - _pages.FirstLevel(), GL_RGBA8, _pages.Size(), _pages.Size(),
                   pages);
    if (glGetError() != GL_NO_ERROR) {
        glDeleteTextures(1, &texture);
        throw std::runtime_error("The graphics card has no room for " + std::to_string(pages) + " more texture pages");
    }
    // The shader asks for one whole level, so filtering happens inside that level and two levels
    // are never mixed.
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    _textures.push_back(texture);
}

Renderer::Layer Renderer::LayerOf(int page) const {
    // If the first texture has 6 pages, page 5 is its layer 5, page 6 is layer 0 of _textures[1]
    // and page 7 is layer 0 of _textures[2].
    if (page < _pagesInFirst) return {_textures[0], page};
    return {_textures[1 + page - _pagesInFirst], 0};
}

// Moves each picture by a texture of its own size, since a card can't copy within a page.
void Renderer::MoveArt() {
    if (_art.Moves().empty()) return;
    uint32_t reader = 0, between = 0;
    glGenFramebuffers(1, &reader);
    glGenTextures(1, &between);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, reader);
    glBindTexture(GL_TEXTURE_2D, between);
    // The moves run in the order of the list, and one is finished at all levels before the next
    // begins. A later move may therefore write to a place that an earlier one has read.
    for (const auto& [from, to, size] : _art.Moves()) {
        const Layer source = LayerOf(kRunningPages + from.Page), target = LayerOf(kRunningPages + to.Page);
        glBindTexture(GL_TEXTURE_2D_ARRAY, target.Texture);
        for (int level = _pages.FirstLevel(); level < kPageLevels; ++level) {
            // Places and sizes are given for level 0 and halve with each level: a corner at 96 is
            // at 24 on level 2.
            const int stored = level - _pages.FirstLevel(), width = size.X >> level, height = size.Y >> level;
            // The reader is attached twice for each level: first to the source, to fill `between`,
            // then to `between`, to fill the target. The two textures use different binding
            // points, so the target stays bound throughout.
            glFramebufferTextureLayer(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, source.Texture, stored, source.Index);
            glCopyTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, from.Corner.X >> level, from.Corner.Y >> level, width, height,
                             0);
            glFramebufferTexture2D(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, between, 0);
            glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, stored, to.Corner.X >> level, to.Corner.Y >> level, target.Index,
                                0, 0, width, height);
        }
    }
    glDeleteTextures(1, &between);
    // Deleting a framebuffer that is bound for reading binds framebuffer 0 again.
    glDeleteFramebuffers(1, &reader);
}

void Renderer::SendArt() {
    _art.Send([this](const ArtPages::Upload& u) {
        const Layer layer = LayerOf(kRunningPages + u.Where.Page);
        glBindTexture(GL_TEXTURE_2D_ARRAY, layer.Texture);
        const uint8_t* pixels = u.Levels;
        // The levels lie one after the other in memory, starting with FirstLevel(). The step adds
        // the bytes of the level just sent and only then raises the level.
        for (int level = _pages.FirstLevel(); level < kPageLevels; pixels += SheetBytes(u.Size, level++)) {
            glTexSubImage3D(GL_TEXTURE_2D_ARRAY, level - _pages.FirstLevel(), u.Where.Corner.X >> level,
                            u.Where.Corner.Y >> level, layer.Index, u.Size.X >> level, u.Size.Y >> level, 1, GL_RGBA,
                            GL_UNSIGNED_BYTE, pixels);
        }
    });
}

void Renderer::SendUploads() {
    if (_pages.Uploads().empty()) return;
    glBindTexture(GL_TEXTURE_2D_ARRAY, _textures[0]);
    // The running pages are the first layers of the first texture, so the page number is also the
    // layer.
    for (const RunningPages::Upload& u : _pages.Uploads())
        glTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, u.Where.X, u.Where.Y, u.Where.Page, u.Width, u.Height, 1, GL_RGBA,
                        GL_UNSIGNED_BYTE, _pages.Bytes(u));
    // OpenGL has copied the bytes when glTexSubImage3D returns, so they can be dropped.
    _pages.ClearUploads();
}

void Renderer::GrowIndices(size_t quads) {
    if (quads <= _indexedQuads) return;
    // Makes room for twice as many, so that a slowly growing frame doesn't rebuild the buffer each
    // time: 4096 quads give indices for 8192.
    _indexedQuads = quads * 2;
    std::vector<uint32_t> indices;
    indices.reserve(_indexedQuads * 6);
    // The second quad has the vertices 4 to 7 and gets the indices 4, 5, 6 and 4, 6, 7. The
    // pattern doesn't depend on the frame, so the buffer is refilled only when it grows.
    for (uint32_t first = 0; first < _indexedQuads * 4; first += 4)
        for (uint32_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(first + corner);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _indices);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(uint32_t)), indices.data(),
                 GL_STATIC_DRAW);
}

void Renderer::PrepareKeptFrame(Vector2Int screen, Color background) {
    // Binds the kept frame for reading as well as drawing. ShowKeptFrame relies on this and has to
    // come after it.
    glBindFramebuffer(GL_FRAMEBUFFER, _keptFrame);
    if (screen != _keptSize) {
        glBindRenderbuffer(GL_RENDERBUFFER, _keptPixels);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_RGBA8, screen.X, screen.Y);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, _keptPixels);
    }
    // In these cases equal quads no longer mean equal pixels: new storage has no defined content,
    // another background shows between the quads, and a new generation has put other pictures in
    // the running pages. Forgetting the last frame makes the next comparison repaint everything.
    if (screen != _keptSize || background != _keptBackground || _pages.Generation() != _keptGeneration)
        _changes.Forget();
    _keptSize = screen;
    _keptBackground = background;
    _keptGeneration = _pages.Generation();
    glViewport(0, 0, screen.X, screen.Y);
    glClearColor(background.R, background.G, background.B, 1);
}

void Renderer::PaintChanges(bool clears) {
    if (_changes.Areas().empty()) return;
    // Locate gets copies, so the quads in _changes stay as they were compared.
    _located.assign(_changes.Quads().begin(), _changes.Quads().end());
    for (Quad& quad : _located) _art.Locate(quad);
    std::span<const Quad> quads = _located;
    GrowIndices(quads.size());
    // New memory for each frame, so that we never wait until the card has read the last one.
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(quads.size_bytes()), quads.data(), GL_STREAM_DRAW);
    glUseProgram(_program);
    glUniform2f(_screenUniform, static_cast<float>(_keptSize.X), static_cast<float>(_keptSize.Y));
    glEnable(GL_BLEND);
    // The factor for premultiplied colours: the alpha is already in the source and isn't applied
    // again.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glEnable(GL_SCISSOR_TEST);
    auto limitTo = [](const ChangedAreas::Area& a) { glScissor(a.Corner.X, a.Corner.Y, a.Size.X, a.Size.Y); };
    // All areas are cleared before the first is painted, so that clearing one can't erase what was
    // painted in another. Without clearing, the old pixels stay below the new quads.
    for (const ChangedAreas::Area& area : clears ? _changes.Areas() : std::span<const ChangedAreas::Area>()) {
        limitTo(area);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    for (const ChangedAreas::Area& area : _changes.Areas()) {
        limitTo(area);
        Paint(area);
    }
    glDisable(GL_SCISSOR_TEST);
}

// Draws in one call, unless some of the art is in a texture of its own.
void Renderer::Paint(const ChangedAreas::Area& area) {
    // The sheet number also contains the level, which the remainder removes.
    auto textureOf = [this](const Quad& quad) { return LayerOf(quad[0].Sheet % kLevelStep).Texture; };
    for (size_t first = area.FirstQuad, end = first + area.QuadCount; first < end;) {
        // Joins neighbouring quads with the same texture into one call. Quads aren't regrouped
        // across the list, since blending depends on their order.
        const uint32_t texture = textureOf(_located[first]);
        size_t next = first + 1;
        while (next < end && textureOf(_located[next]) == texture) ++next;
        glBindTexture(GL_TEXTURE_2D_ARRAY, texture);
        // The offset is in bytes: a run that starts at quad 10 skips 60 indices, which are 240
        // bytes.
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>((next - first) * 6), GL_UNSIGNED_INT,
                       reinterpret_cast<const void*>(first * 6 * sizeof(uint32_t)));
        first = next;
    }
}

void Renderer::WarmUp() {
    const Vector2Int screen = _window.Size();
    if (screen.X <= 0 || screen.Y <= 0) return;
    PrepareKeptFrame(screen, {});
    const Quad speck{Vertex{}, {.X = 2}, {.X = 2, .Y = 2}, {.Y = 2}};
    _changes.Compare({&speck, 1}, screen);
    PaintChanges();
    // The first Draw must not compare itself with the speck, but paint the whole frame.
    _changes.Forget();
    ShowKeptFrame();
    // Waits for the card, so that the work is done here and not during the first frame.
    glFinish();
}

void Renderer::ShowKeptFrame() {
    const auto [width, height] = _keptSize;
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    // The blit read from the kept frame, which PrepareKeptFrame had bound.
    glBindFramebuffer(GL_READ_FRAMEBUFFER, 0);
}

void Renderer::Draw(DrawList& list, Color background, bool isInARun) {
    Vector2Int screen = list.ScreenSize();
    if (screen.X <= 0 || screen.Y <= 0) return;
    _sorted.resize(list.QuadCount());
    list.WriteSorted(_sorted.data());
    // Happens with the first Draw because the constructor must leave the art unchanged.
    if (!std::exchange(_hasDrawn, true)) _art.Reset(_pages.FirstLevel());
    // Place may need more pages than there are. With 8 pages in all and 6 of them in the first
    // texture, the loop adds textures until there are 3.
    _art.Place(_sorted);
    while (std::ssize(_textures) <= kRunningPages + _art.PageCount() - _pagesInFirst) MakeTexture(1);
    // Moves read art that is already on the card, so they come before SendArt, which may write to
    // the places they leave.
    MoveArt();
    SendArt();
    SendUploads();
    PrepareKeptFrame(screen, background);
    // From the dimming quad to the end of the frame; empty if nothing dims the screen.
    const std::span window = std::span(_sorted).subspan(FindDimming(_sorted, screen));
    // True just for the first dimmed frame after one that wasn't. The exchange stores the new
    // state before the right side of && reads it.
    const bool hasAppeared = !std::exchange(_isDimmed, !window.empty()) && _isDimmed;
    // KnowsAFrame is false if PrepareKeptFrame has just forgotten the last frame, and then there
    // is nothing valid to draw over.
    if (isInARun && hasAppeared && _changes.KnowsAFrame()) {
        // Draws only the window, over the last frame.
        _changes.Forget();
        _changes.Compare(window, screen);
        PaintChanges(false);
        // The kept frame now shows old content below the window and doesn't match any list of
        // quads, so the next Draw has to paint in full.
        _changes.Forget();
    } else {
        _changes.Compare(_sorted, screen);
        PaintChanges();
    }
    ShowKeptFrame();
}

Bitmap Renderer::Capture() const { return Read(_keptFrame, _keptSize); }

Bitmap Renderer::CaptureSmall() const {
    // Also guards the division below: Draw sets _hasDrawn only after it has refused a screen
    // without width or height.
    if (!_hasDrawn) return {};
    constexpr int kWidth = 64;
    // A frame of 1600 by 900 becomes 64 by 36. A very wide one would round down to no rows, so it
    // keeps at least one.
    const Vector2Int size{kWidth, std::max(1, kWidth * _keptSize.Y / _keptSize.X)};
    uint32_t frame = 0, pixels = 0;
    glGenFramebuffers(1, &frame);
    glGenRenderbuffers(1, &pixels);
    glBindRenderbuffer(GL_RENDERBUFFER, pixels);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_RGBA8, size.X, size.Y);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, frame);
    glFramebufferRenderbuffer(GL_DRAW_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, pixels);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, _keptFrame);
    // When it shrinks this much, linear filtering reads a few pixels near each sample and skips
    // the others. Soften then smooths the coarse result.
    glBlitFramebuffer(0, 0, _keptSize.X, _keptSize.Y, 0, 0, size.X, size.Y, GL_COLOR_BUFFER_BIT, GL_LINEAR);
    Bitmap small = Read(frame, size);
    glDeleteFramebuffers(1, &frame);
    glDeleteRenderbuffers(1, &pixels);
    Soften(small);
    return small;
}

}  // namespace engine
