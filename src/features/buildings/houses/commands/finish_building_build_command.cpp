#include "features/buildings/houses/commands/finish_building_build_command.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

DEFINE_RECORD(game::FinishBuildingBuildCommand)

namespace game {

using namespace engine;

Task<> FinishBuildingBuildCommandHandler::Process(FinishBuildingBuildCommand& command, const CommandContext&) {
    command.Entity->Get<BuildingComponent>().IsBuilt = true;
    command.Entity->Get<IUpdatableEntity>().IsFinished = false;
    _state.DirtyStates.Add(command.Entity, EntityDirtyState::Update);
    co_return;
}

}  // namespace game
