/*
 * Measures the picture of a sample board and of a swarm of sprites. One benchmark leaves out the
 * driver and times the update of the board and the collecting and sorting of its quads. The others
 * draw with a hidden window and call glFinish in each round, so that the time covers the finished
 * drawing and not just the queued commands. The swarm is drawn by our Renderer and by SDL's, with
 * the same places, screen size and number of pictures, so that the two times can be compared.
 */
#include <GLES3/gl3.h>
#include <SDL.h>

#include "allocations.h"
#include "engine/animation/animator.h"
#include "engine/graphics/graphics.h"
#include "engine/loop/frame_loop.h"
#include "engine/particles/particle_system.h"
#include "engine/render/art_pages.h"
#include "engine/render/draw_list.h"
#include "engine/render/draw_sprite.h"
#include "engine/render/renderer.h"
#include "engine/render/sprite_library.h"
#include "engine/resources/resources.h"
#include "engine/window/window.h"
#include "support/sample_board.h"
#include "support/temporary_folder.h"

using namespace engine;

namespace {

// The order of the members matters: the engine's options take the path of the folder, and the
// scene and the camera are made while the engine exists. Destruction runs the other way round.
struct BoardRun {
    explicit BoardRun(Display output)
        : Host({.DataFolder = Data.Path(), .ExtraContent = {Data.Path()}, .Output = output}) {}

    TemporaryFolder Data;
    Engine Host;
    Scene& World = Scenes::Current().Add("Board");
    Camera& Eye = AddSampleBoard(World);
};

// Our own part of a frame: every item moves, and sparks fly.
void BoardFrameWithoutDriver(benchmark::State& state) {
    BoardRun run(Display::None);
    // The folder is also extra content of the engine, so the name "breathe" below leads to this
    // file. It has to be written before the reference is used.
    run.Data.Write("animators/breathe.xml", R"(<Animator><State name="Idle" loop="true" scatter="true">
        <Scale x="0:1 1:1.03 2:1" y="0:1 1:0.97 2:1"/></State></Animator>)");
    ControllerRef breathe("breathe");
    for (Object* child : run.World.FindRoot("Board")->Children()) {
        if (child->Name.starts_with("items/")) child->Add<Animator>().Controller = breathe;
    }
    auto& sparks = run.Eye.Owner().Add<ParticleSystem>();
    sparks.Sprite = SpriteRef("fx/spark");
    sparks.Loop = true;
    sparks.Rate = 150;
    // Lets the animations and sparks run for a while, so that the measured frames show the steady
    // state and not the start.
    run.Host.Loop().RunFor(2);
    Graphics::Current().Collect();
    // WriteSorted gets only a pointer and no size, so this buffer has to hold all quads of a
    // frame. Whoever adds items or sparks has to keep it large enough.
    std::vector<Quad> sorted(10'000);
    CountedAllocations allocations(state);
    for (auto _ : state) {
        run.Host.Loop().RunFrame(1.0f / 60);
        Graphics::Current().Collect().WriteSorted(sorted.data());
    }
}
BENCHMARK(BoardFrameWithoutDriver)->Unit(benchmark::kMicrosecond);

// A software driver draws on its own threads: the CPU time is the sum of all.
void InRealMilliseconds(benchmark::internal::Benchmark* measured) {
    // With UseRealTime the elapsed time decides how many rounds are run, since the calling thread
    // may spend much of a round waiting in glFinish.
    measured->Unit(benchmark::kMillisecond)->UseRealTime()->MeasureProcessCPUTime();
}

void DrawWhileMoving(benchmark::State& state, Object& moved) {
    float angle = 0;
    auto draw = [&] {
        angle += 0.1f;
        // Moves on a circle with a radius of 1 around (21.7, 0), so that each picture differs from
        // the one before. A step of 0.1 makes a full turn in about 63 pictures.
        moved.SetPosition({21.7f + std::cos(angle), std::sin(angle)});
        Graphics::Current().Draw();
        glFinish();
    };
    // The driver compiles its shaders in the first frames.
    for (int i = 0; i < 3; ++i) draw();
    for (auto _ : state) draw();
}

// The finished picture while the camera pans, by its size: nearest, at the start, farthest.
void BoardPictureWhilePanning(benchmark::State& state) {
    BoardRun run(Display::Hidden);
    run.Eye.OrthographicSize = static_cast<float>(state.range(0));
    DrawWhileMoving(state, run.Eye.Owner());
}
BENCHMARK(BoardPictureWhilePanning)->Arg(5)->Arg(11)->Arg(16)->Apply(InRealMilliseconds);

void BoardPictureWhileDragging(benchmark::State& state) {
    BoardRun run(Display::Hidden);
    auto& item = run.World.Add("Dragged").Add<SpriteRenderer>();
    item.Sprite = SpriteRef("items/berry_7");
    item.Layer = SortingLayer::SelectedEntityView;
    DrawWhileMoving(state, item.Owner());
}
BENCHMARK(BoardPictureWhileDragging)->Apply(InRealMilliseconds);

// ---- 10,000 moving sprites from four atlases in turn, ours against SDL's renderer

constexpr int kSwarm = 10'000;
// Sprite i takes picture i % 4, so neighbours in the drawing order never share one. This is the
// hard case for a renderer that batches by texture.
constexpr int kAtlases = 4;
constexpr int kSpritePixels = 16;
constexpr Vector2Int kSwarmScreen{540, 960};

// Spreads the sprites by their number and moves each by one pixel in x and y per frame, until the
// remainder brings it back to the start. Sprite 20 in frame 0 stands at x = 740 % 520 + 0.5 =
// 220.5 and y = 1820 % 940 + 0.5 = 880.5. In SDL's version, where this is the top left corner, a
// sprite ends at 535.5 and 955.5 at most, within the screen of 540 by 960.
Vector2 PlaceInSwarm(int sprite, int frame) {
    return {static_cast<float>((sprite * 37 + frame) % 520) + 0.5f,
            static_cast<float>((sprite * 91 + frame) % 940) + 0.5f};
}

void SpriteSwarm(benchmark::State& state) {
    Window window({.Size = kSwarmScreen, .Hidden = true});
    SpriteLibrary sprites(Resources::FoldersOfBuild().front() / "art");
    RunningPages pages;
    ArtPages art(sprites);
    Renderer renderer(window, art, pages);
    std::array<Sprite, kAtlases> pictures;
    for (size_t i = 0; i < kAtlases; ++i) {
        // Takes only a piece of 16 by 16 pixels at (64, 64) from the sheet, the same rectangle
        // that SDL's version copies. One pixel per unit makes the places count in pixels in both.
        pictures[i] = {.TextureSize = {kSpritePixels, kSpritePixels},
                       .Rectangle = {0, 0, kSpritePixels, kSpritePixels},
                       .PixelsPerUnit = 1,
                       .Sheet = sprites.Find("items/berry_" + std::to_string(i + 1))->Sheet,
                       .SheetX = 64,
                       .SheetY = 64};
    }
    DrawList list;
    int frame = 0;
    auto draw = [&] {
        list.Begin(kSwarmScreen);
        for (int i = 0; i < kSwarm; ++i)
            DrawSprite(list, {}, Affine::Placed(PlaceInSwarm(i, frame)), pictures[i % kAtlases], {});
        renderer.Draw(list, {0, 0, 0});
        glFinish();
        ++frame;
    };
    // The first picture, with whatever is set up on first use, stays out of the measurement.
    draw();
    for (auto _ : state) draw();
}
BENCHMARK(SpriteSwarm)->Apply(InRealMilliseconds);

void SpriteSwarmBySdl(benchmark::State& state) {
    Window window({.Size = kSwarmScreen, .Hidden = true});
    // SDL reads these hints when it creates the renderer and the textures, so they have to be set
    // before both.
    SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    SDL_Renderer* renderer = SDL_CreateRenderer(window.Handle(), -1, SDL_RENDERER_ACCELERATED);
    if (!renderer) return state.SkipWithError(SDL_GetError());
    // In ABGR8888 the top byte is alpha, here 192 of 255, so the pixels are translucent and the
    // blending has work to do.
    std::vector<uint32_t> pixels(size_t{kPageSize} * kPageSize, 0xC0808080);
    std::array<SDL_Texture*, kAtlases> atlases;
    for (SDL_Texture*& atlas : atlases) {
        atlas = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ABGR8888, SDL_TEXTUREACCESS_STATIC, kPageSize, kPageSize);
        SDL_UpdateTexture(atlas, nullptr, pixels.data(), kPageSize * 4);
        SDL_SetTextureBlendMode(atlas, SDL_BLENDMODE_BLEND);
    }
    int frame = 0;
    auto draw = [&] {
        SDL_RenderClear(renderer);
        const SDL_Rect source{64, 64, kSpritePixels, kSpritePixels};
        for (int i = 0; i < kSwarm; ++i) {
            Vector2 place = PlaceInSwarm(i, frame);
            const SDL_FRect target{place.X, place.Y, kSpritePixels, kSpritePixels};
            SDL_RenderCopyF(renderer, atlases[i % kAtlases], &source, &target);
        }
        // SDL may hold batched commands back until a flush. Without this line glFinish could
        // return before the driver has even received them.
        SDL_RenderFlush(renderer);
        glFinish();
        ++frame;
    };
    draw();
    for (auto _ : state) draw();
    // Frees the textures that belong to the renderer as well, so they need no calls of their own.
    // The window is still alive here, as it is destroyed at the end of the function.
    SDL_DestroyRenderer(renderer);
}
BENCHMARK(SpriteSwarmBySdl)->Apply(InRealMilliseconds);

}  // namespace
