/*
 * Measures one update of the simulation with 5,000 entities. It loads the game through GameRun,
 * fills the level up with bushes at work and plain berries, and then calls SimulationService
 * directly, without the rest of the frame. If the run has recorded errors, the benchmark reports
 * the first one as its failure.
 */
#include "allocations.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/systems/simulation_service.h"
#include "simulation/workers/worker_group.h"
#include "support/game/game_run.h"
#include "support/temporary_folder.h"

namespace {

using namespace game;

// All systems of the real game. The island is too small for 5,000 entities, so the added ones stand on no cell and have
// no view.
void SimulationFrame(benchmark::State& state) {
    TemporaryFolder data;
    GameRun run({.DataFolder = data.Path()});
    run.Load();
    run.Wait(1);
    auto& level = run.Get<GameState>();
    for (int i = 0; level.Entities.size() < 5000; ++i) {
        bool isTimed = i < 500;
        EntityPtr entity = run.Get<IEntityCreator>().Create(isTimed ? "bush_berry_1_2" : "berry_3", 0, 0);
        level.Entities.push_back(entity);
        if (!isTimed) continue;
        // A time this long keeps the timers from running out during the measurement, so that the
        // rounds do the same work.
        entity->Get<IUpdatableEntity>().SetTime(1e6f);
        // emplace_back returns the worker just added, so the list of updatables and the entity
        // share the same one.
        level.WorkerGroup->AssignWorker(level.Updatables().emplace_back(std::make_shared<Worker>()), entity);
    }

    auto& simulation = run.Get<SimulationService>();
    CountedAllocations allocations(state);
    for (auto _ : state) {
        // The run's clock is moved by hand, so that time passes between the updates.
        run.Clock.Move(engine::TimeSpan::FromMilliseconds(1));
        simulation.DoUpdate(GameRun::kFrame);
    }
    if (!run.Errors.empty()) state.SkipWithError(run.Errors.front().c_str());
}
BENCHMARK(SimulationFrame)->Unit(benchmark::kMicrosecond);

}  // namespace
