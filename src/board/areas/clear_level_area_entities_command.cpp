#include "board/areas/clear_level_area_entities_command.h"

#include "board/areas/area_entities.h"
#include "board/entities/entity_remover.h"
#include "engine/records/define.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/requests/view_calls.h"

DEFINE_RECORD(game::ClearLevelAreaEntitiesCommand)

namespace game {

using namespace engine;

Task<> ClearLevelAreaEntitiesCommandHandler::Process(ClearLevelAreaEntitiesCommand& command, const CommandContext&) {
    for (const EntityPtr& entity : EntitiesOfArea(_state, _map, command.AreaIndex)) {
        if (!IsEntityStationary(*entity)) {
            _remover.Destroy(entity, InstantDestroyMethod{}, "area_lock");
            continue;
        }
        _map.GetCell(entity->Position()).SetIsBlockedFromOtherObjects(true);
        _entities.UpdateComponents(*entity);
        RefreshVisual(*entity);
    }
    co_return;
}

}  // namespace game
