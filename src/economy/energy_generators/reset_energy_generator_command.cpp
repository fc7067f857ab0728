#include "economy/energy_generators/reset_energy_generator_command.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

DEFINE_RECORD(game::ResetEnergyGeneratorCommand)

namespace game {

using namespace engine;

Task<> ResetEnergyGeneratorCommandHandler::Process(ResetEnergyGeneratorCommand& command, const CommandContext&) {
    auto& generator = command.Generator->Get<EnergyGeneratorComponent>();
    generator.WaitingForReset = false;
    generator.CurrentEnergy = generator.MaxCapacity;
    generator.TimeFromLastEnergy = 0;

    auto& timer = command.Generator->Get<IUpdatableEntity>();
    timer.TimeLeft = timer.TotalTime;
    timer.IsFinished = false;
    timer.IsActive = true;
    _state.DirtyStates.Add(command.Generator, EntityDirtyState::Update);
    co_return;
}

}  // namespace game
