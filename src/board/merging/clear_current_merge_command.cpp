#include "board/merging/clear_current_merge_command.h"

#include "engine/records/define.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"

DEFINE_RECORD(game::ClearCurrentMergeCommand)

namespace game {

using namespace engine;

Task<> ClearCurrentMergeCommandHandler::Process(ClearCurrentMergeCommand& command, const CommandContext&) {
    const EntityPtr& moving = command.MovingEntity;
    for (const EntityPtr& entity : command.EntitiesToMerge) {
        if (entity == moving && entity->View)
            PutViewDown(*entity, _map.GetWorldPositionByCellIndex(entity->Position()).value());
        RestView(*entity);
    }
    _state.ClearMerge = false;
    if (moving && moving->Type == EntityType::UniversalMerge) _events.Trigger<MergeItemCanceledEvent>(moving);
    co_return;
}

}  // namespace game
