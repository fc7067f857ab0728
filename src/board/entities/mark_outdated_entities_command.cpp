#include "board/entities/mark_outdated_entities_command.h"

#include "engine/records/define.h"
#include "simulation/components/item_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

DEFINE_RECORD(game::MarkOutdatedEntitiesCommand)

namespace game {

using namespace engine;

Task<> MarkOutdatedEntitiesCommandHandler::Process(MarkOutdatedEntitiesCommand& command, const CommandContext&) {
    for (const EntityPtr& entity : command.OutdatedEntities) {
        entity->Get<OutdatedEntityComponent>().IsOutdated = true;
        _state.DirtyStates.Add(entity, EntityDirtyState::Update);
    }
    co_return;
}

}  // namespace game
