#include "simulation/simulation_installer.h"

#include "engine/container/container.h"
#include "save/entities/processors/component_data_processors.h"
#include "simulation/entities/entity_creator.h"
#include "simulation/entities/entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/systems/simulation_service.h"
#include "simulation/time/local_time_service.h"

namespace game {

void InstallEntities(engine::Container& container) {
    container.Bind<GameState>();
    container.Bind<ComponentDataProcessors>(
        [](engine::Container& services) { return std::make_unique<ComponentDataProcessors>(services); });
    container.Bind<EntityCreator>().As<IEntityCreator>();
    container.Bind<EntityProcessor>().As<IEntityProcessor>();
    container.Bind<LocalTimeService>().As<ITimeService>().Eager();
}

void InstallSimulationService(engine::Container& container) {
    container.Bind<SimulationService>().As<engine::IDisposable>().Eager().OnCreated(
        [](SimulationService& simulation) { simulation.Begin(); });
}

}  // namespace game
