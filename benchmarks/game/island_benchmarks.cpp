#include "allocations.h"
#include "engine/graphics/graphics.h"
#include "startup/application_entry.h"
#include "support/game/casual_player.h"
#include "support/game/game_run.h"
#include "support/game/map_stage.h"
#include "support/game/scripted_player.h"
#include "support/temporary_folder.h"

namespace {

// The first island after five minutes of play, with every area open.
struct PlayedIsland {
    PlayedIsland() {
        Run.Load();
        for (int area = 2; area <= 6; ++area) UnlockArea(Run, area);
        CasualPlayer(Run, Hands).Play(300);
        Run.Wait(5);
    }

    TemporaryFolder Data;
    GameRun Run{{.DataFolder = Data.Path()}};
    ScriptedPlayer Hands{Run};
};

// Without the graphics driver, and without the time that the loading screen stays.
void StartOfAPlayedGame(benchmark::State& state) {
    PlayedIsland island;
    for (auto _ : state) {
        state.PauseTiming();
        island.Run.Quit();
        state.ResumeTiming();
        island.Run.Relaunch();
        while (!island.Run.Get<game::ApplicationEntry>().IsLoaded()) island.Run.Frames(1);
    }
}
BENCHMARK(StartOfAPlayedGame)->Unit(benchmark::kMillisecond);

// All of our own work in a frame, up to the list of what is to be drawn.
void FrameOfThePlayedIsland(benchmark::State& state) {
    PlayedIsland island;
    CountedAllocations allocations(state);
    for (auto _ : state) {
        island.Run.Frames(1);
        engine::Graphics::Current().Collect();
    }
}
BENCHMARK(FrameOfThePlayedIsland)->Unit(benchmark::kMicrosecond);

}  // namespace
