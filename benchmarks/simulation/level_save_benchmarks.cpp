/*
 * Measures how a level is saved to text and how the text is turned back into entities, both
 * against Boost.JSON with the same text. LargeLevel builds the entities through EntityWorld once
 * and keeps the text that the loader makes of them.
 */
#include "allocations.h"
#include "engine/host/engine.h"
#include "support/entity_world.h"
#include "support/temporary_folder.h"
#include "times_boost.h"

namespace {

// 2,000 entities, every fourth a source, 50 of them at work.
struct LargeLevel {
    LargeLevel() {
        for (int i = 0; i < 2000; ++i) {
            game::EntityPtr entity = World.Add(i % 4 == 0 ? "bush_berry_1_2" : "berry_3", i / 50, i % 50);
            // A multiple of 40 is also one of 4, so only sources get here: 2000 / 40 = 50.
            if (i % 40 == 0) World.AddUpdatable(entity);
        }
        Text = World.Loader.GetData();
    }

    TemporaryFolder Data;
    // Declared before the world, so that the engine exists while the world is built and outlives
    // it.
    engine::Engine Engine{{.DataFolder = Data.Path(), .Output = engine::Display::None}};
    EntityWorld World;
    std::string Text;
};

void LevelSaving(benchmark::State& state) {
    LargeLevel level;
    TimesBoost boost(state, TimesBoost::Writing, level.Text);
    // Destroyed before boost, whose destructor runs Boost's rounds, so their allocations aren't
    // counted.
    CountedAllocations allocations(state);
    for (auto _ : state) benchmark::DoNotOptimize(level.World.Loader.GetData());
}
BENCHMARK(LevelSaving)->Unit(benchmark::kMillisecond);

// From the text to living entities.
void LevelLoading(benchmark::State& state) {
    LargeLevel level;
    EntityWorld& world = level.World;
    TimesBoost boost(state, TimesBoost::Reading, level.Text);
    CountedAllocations allocations(state);
    for (auto _ : state) {
        world.Loader.SetData(level.Text);
        // Selects the level whose records are read below, so it has to follow SetData.
        world.Loader.SetLevel("MainLevel");
        for (const auto& record : world.Loader.LevelData()->Entities) {
            world.State.Entities.push_back(world.Creator.Create(record));
        }
    }
}
BENCHMARK(LevelLoading)->Unit(benchmark::kMillisecond);

}  // namespace
