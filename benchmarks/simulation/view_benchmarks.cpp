#include "allocations.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "support/game/board_stage.h"
#include "support/game/game_run.h"
#include "support/temporary_folder.h"

namespace {

using namespace game;

// The first island without its items.
struct EmptyIsland {
    EmptyIsland() {
        Run.Load();
        for (const EntityPtr& entity : Entities(Run.Get<GameState>().Entities)) Remove(entity);
        Run.Wait(1);
    }

    void Remove(const EntityPtr& entity) {
        Run.Get<IEntityProcessor>().Destroy(entity).WithView(InstantDestroyMethod{}).Destroy();
    }

    // Puts an entity on every cell of land, up to this many.
    Entities Fill(size_t count) {
        constexpr const char* kIds[] = {"berry_2", "Soft_1",         "flower_3", "wand_1",
                                        "berry_5", "bush_berry_1_1", "Soft_3",   "chest_1"};
        Entities made;
        for (int x = 1; x < 13; ++x) {
            for (int y = 0; y < 14 && made.size() < count; ++y) {
                auto& builder = Run.Get<IEntityProcessor>().Create(kIds[made.size() % std::size(kIds)], x, y);
                made.push_back(
                    builder.WithForcedMapPlacement().WithoutAvailability().WithView(InstantSpawnMethod{}).Build());
            }
        }
        return made;
    }

    TemporaryFolder Data;
    GameRun Run{{.DataFolder = Data.Path()}};
};

// In eight rounds of 125, since the island has no room for more. Includes the two frames of each round.
void CreateAndDestroy1000EntitiesWithViews(benchmark::State& state) {
    EmptyIsland island;
    CountedAllocations allocations(state);
    for (auto _ : state) {
        for (int round = 0; round < 8; ++round) {
            const Entities made = island.Fill(125);
            island.Run.Frames(1);
            if (!made.back()->View) return state.SkipWithError("no view was made");
            for (const EntityPtr& entity : made) island.Remove(entity);
            island.Run.Frames(1);
        }
    }
    if (!island.Run.Errors.empty()) state.SkipWithError(island.Run.Errors.front().c_str());
}
BENCHMARK(CreateAndDestroy1000EntitiesWithViews)->Unit(benchmark::kMillisecond);

// A whole frame, without drawing, while 168 items play their idle animations.
void FrameOfAFullIsland(benchmark::State& state) {
    EmptyIsland island;
    island.Fill(168);
    island.Run.Wait(5);
    CountedAllocations allocations(state);
    for (auto _ : state) island.Run.Frames(1);
    if (!island.Run.Errors.empty()) state.SkipWithError(island.Run.Errors.front().c_str());
}
BENCHMARK(FrameOfAFullIsland)->Unit(benchmark::kMicrosecond);

}  // namespace
