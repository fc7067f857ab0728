/*
 * Registers the simulation's parts with the container in three steps: the game state with the
 * entity services and the clock, then the systems, then the service that drives them. BindSystem
 * offers each system as ISimulationSystem, and SimulationService takes them all through its
 * constructor. It then sorts them by their Order, so a system's place in the frame comes from its
 * ExecutionOrder and not from the line it has here.
 */
#include "simulation/simulation_installer.h"

#include "engine/container/container.h"
#include "save/entities/processors/component_data_processors.h"
#include "simulation/entities/entity_creator.h"
#include "simulation/entities/entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/systems/bind_system.h"
#include "simulation/systems/map_loading_system.h"
#include "simulation/systems/obstructed_entities_system.h"
#include "simulation/systems/save_system.h"
#include "simulation/systems/simulation_service.h"
#include "simulation/systems/temporary_entities_system.h"
#include "simulation/systems/tick_update_system.h"
#include "simulation/time/local_time_service.h"
#include "simulation/visual_systems/arrivals.h"
#include "simulation/visual_systems/highlight_system.h"
#include "simulation/visual_systems/reward_object_visual_system.h"
#include "simulation/visual_systems/visual_entity_system.h"
#include "simulation/visual_systems/visual_obstructed_entity_system.h"
#include "simulation/visual_systems/window_system.h"

namespace game {

void InstallEntities(engine::Container& container) {
    container.Bind<GameState>();
    // This one is built by hand, because its constructor takes the container itself.
    container.Bind<ComponentDataProcessors>(
        [](engine::Container& services) { return std::make_unique<ComponentDataProcessors>(services); });
    container.Bind<EntityCreator>().As<IEntityCreator>();
    container.Bind<EntityProcessor>().As<IEntityProcessor>();
    container.Bind<LocalTimeService>().As<ITimeService>().Eager();
}

void InstallSimulationSystems(engine::Container& container) {
    container.Bind<Arrivals>();
    BindSystem<TickUpdateSystem>(container);
    BindSystem<VisualEntitySystem>(container);
    BindSystem<VisualObstructedEntitySystem>(container);
    BindSystem<RewardObjectVisualSystem>(container);
    BindSystem<HighlightSystem>(container);
    BindSystem<TemporaryEntitiesSystem>(container);
    BindSystem<SaveSystem>(container);
    BindSystem<WindowSystem>(container);
    BindSystem<ObstructedEntitiesSystem>(container);
    // Its order is PostProcess, 1000, and SaveSystem's is 100, so a requested travel starts after
    // the save step of the same frame.
    BindSystem<MapLoadingSystem>(container);
}

void InstallSimulationService(engine::Container& container) {
    // No other service has to ask for this one: Eager creates it, and Begin is called on the
    // finished object.
    container.Bind<SimulationService>().As<engine::IDisposable>().Eager().OnCreated(
        [](SimulationService& simulation) { simulation.Begin(); });
}

}  // namespace game
