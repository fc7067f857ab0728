#include "features/buildings/houses/commands/build_house_part_command.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_provider.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_destroy_methods.h"

DEFINE_RECORD(game::BuildHousePartCommand)

namespace game {

using namespace engine;

Task<> BuildHousePartCommandHandler::Process(BuildHousePartCommand& command, const CommandContext&) {
    const EntityPtr& house = command.HouseEntity;
    ++house->Get<HouseComponent>().ElementCount;
    _entities.UpdateComponents(*house);
    _state.DirtyStates.Add(house, EntityDirtyState::Update);

    _entities.Destroy(command.PartEntity)
        .WithView(BuiltHousePartDestroyMethod{house->View})
        .WithAnalytics("build_house_part")
        .Destroy();
    _events.Trigger<HousePartBuiltEvent>(house);
    co_return;
}

}  // namespace game
