/*
 * Measures the map on a large board: the search for a free cell, the reveal of an area, and the
 * collecting and drawing of the picture. LargeMap builds the board from a text layout with two
 * areas. The benchmarks that reveal or draw call Show first, which creates the view, puts the
 * camera where the areas meet and runs one frame.
 */
#include <benchmark/benchmark.h>

#include "engine/graphics/graphics.h"
#include "engine/host/engine.h"
#include "engine/loop/frame_loop.h"
#include "engine/render/draw_list.h"
#include "engine/scene/scenes.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_movement_processor.h"
#include "support/level_rig.h"
#include "support/recorded_log.h"
#include "support/temporary_folder.h"

namespace game {
namespace {

using namespace engine;

constexpr int kSide = 60;

// 60 by 60 cells. Area 2, under fog, has 500 of them.
struct LargeMap {
    explicit LargeMap(Display output = Display::None)
        : Engine({.DataFolder = Data.Path(),
                  .ExtraContent = {Content.Path()},
                  .Output = output,
                  .ScreenSize = {540, 960}}) {
        Content.Write("templates/Test/Area.xml", LevelRig::kAreaTemplate);
        Scenes::Current().SetActive(Scenes::Current().Add("Map"));
    }
    static LevelConfig Layout() {
        std::vector<std::string> rows(kSide);
        // Area 2 takes the cells with X below 20 and Y below 25, which makes 20 * 25 = 500. Each
        // cell appends its number to row X, so this relies on the block giving the cells of a row
        // by growing Y: row 0 then has 25 times "2 " and 35 times "1 ".
        for (Vector2Int cell : CellBlock{{}, {kSide, kSide}}) rows[cell.X] += cell.X < 20 && cell.Y < 25 ? "2 " : "1 ";
        return LayoutOf(rows);
    }
    // Where open ground, fog and shore meet.
    void Show() {
        Vector3 middle = Rig.CreateView().GetWorldPositionByCellIndex({20, 4}).value();
        // With its input off, the camera stays at the position that is set next.
        Rig.Camera->InputProcessor->SetEnabled(false);
        Rig.Camera->MovementProcessor->SetPosition(middle);
        Engine.Loop().RunFrame(0);
    }

    // The order of the members matters: the engine's options take the paths of both folders, and
    // the rig is built while the engine exists.
    RecordedLog Log;
    TemporaryFolder Data;
    TemporaryFolder Content;
    engine::Engine Engine;
    LevelRig Rig{Layout()};
};

void NearestFreeCellOnAFullBoard(benchmark::State& state) {
    LargeMap map;
    map.Rig.Area(2).Unlock();
    map.Rig.UncoverAll();
    for (Vector2Int cell : CellBlock{{}, {kSide, kSide}}) {
        // Leaves only the corner (59, 59) free, so that the search from (0, 0) has to go to the
        // opposite end of the board.
        if (cell != Vector2Int{kSide - 1, kSide - 1}) map.Rig.Put("berry_1", cell);
    }
    for (auto _ : state) benchmark::DoNotOptimize(map.Rig.Level.GetClosestEmptyCellIndex({0, 0}, {}, {1, 1}));
}
BENCHMARK(NearestFreeCellOnAFullBoard)->Unit(benchmark::kMicrosecond);

// Removes the fog and uncovers the cells.
void RevealingAnAreaOf500Cells(benchmark::State& state) {
    LargeMap map;
    map.Show();
    Area& area = map.Rig.Area(2);
    for (auto _ : state) {
        area.Reveal();
        area.Unlock();
        benchmark::DoNotOptimize(map.Rig.Level.UnblockCellsBlockedByOtherObjects({0, 0}, area.Index));
        area.AreaView->UpdateArea();

        // Puts the fog and the blocked cells back outside the measured time, so that the next
        // round has the same 500 cells to reveal.
        state.PauseTiming();
        area.Lock();
        area.Hide();
        for (LevelCell* cell : area.Cells()) cell->SetIsBlockedFromOtherObjects(true);
        map.Engine.Loop().RunFrame(60);
        state.ResumeTiming();
    }
}
BENCHMARK(RevealingAnAreaOf500Cells)->Unit(benchmark::kMicrosecond);

// The game's part of a picture, without the driver.
void CollectingALargeMap(benchmark::State& state) {
    LargeMap map;
    map.Show();
    for (auto _ : state) benchmark::DoNotOptimize(Graphics::Current().Collect().QuadCount());
}
BENCHMARK(CollectingALargeMap)->Unit(benchmark::kMicrosecond);

void DrawingALargeMapWhilePanning(benchmark::State& state) {
    LargeMap map(Display::Hidden);
    map.Show();
    Object& camera = map.Rig.Camera->Owner();
    float step = 0.1f;
    // Draws once ahead, so that the first picture's extra work isn't timed.
    Graphics::Current().Draw();
    for (auto _ : state) {
        // The step changes its sign in each round: the camera goes by -0.1, then by 0.1. It moves
        // every time, but stays at its place however many rounds are run.
        camera.SetPosition(camera.Position() + Vector3{step = -step, 0});
        benchmark::DoNotOptimize(Graphics::Current().Capture());
    }
}
BENCHMARK(DrawingALargeMapWhilePanning)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
}  // namespace game
