#include "board/undo/commands/cancel_merge_command.h"

#include "board/merging/merge_system_settings.h"
#include "board/undo/undo_cells.h"
#include "engine/records/define.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_provider.h"
#include "map/i_entity_map.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/requests/view_update_methods.h"

DEFINE_RECORD(game::CancelMergeCommand)

namespace game {

using namespace engine;

Task<> CancelMergeCommandHandler::Process(CancelMergeCommand& command, const CommandContext&) {
    const MergeData& merge = command.MergeData;
    std::vector<Vector2Int> cells = FindUndoCells(merge, _map, _state, _configs);
    if (cells.empty()) co_return;

    EjectFromSourceMethod burst{_map.GetWorldPositionByCellIndex(merge.MergedEntities.front()->Position())->XY()};
    for (const EntityPtr& result : merge.MergedEntities)
        _entities.Destroy(result).WithView(DisappearDestroyMethod{.Duration = _settings.collapseTime}).Destroy();
    for (Vector2Int cell : cells) {
        EntityPtr entity = _entities.Create(merge.BaseID, cell.X, cell.Y).WithView(burst).Build();
        entity->IsActive = true;
        if (cell == cells.front()) _state.ViewsToUpdate.push_back({entity, MoveCameraUpdateMethod{}});
    }

    merge.Merge.Undo();

    _events.Trigger<MergeCancelItemEvent>(merge);
    _events.Trigger<ExperienceChangedEvent>(_mapLevel.Data->Experience);
}

}  // namespace game
