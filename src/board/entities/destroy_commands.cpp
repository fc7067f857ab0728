/*
 * Carries out the destroy commands, each of which ends in EntityRemover::Destroy. Two handlers
 * pass on the one entity they are given, and the other two search the board for the entities that
 * match.
 */
#include "board/entities/destroy_commands.h"

#include <algorithm>
#include <ranges>

#include "board/entities/entity_remover.h"
#include "engine/records/define.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

DEFINE_RECORD(game::DestroyEntityCommand)
DEFINE_RECORD(game::DestroyEntitiesCommand)
DEFINE_RECORD(game::RemoveEntityCommand)
DEFINE_RECORD(game::DestroyStaticObjectsCommand)

namespace game {

using namespace engine;

Task<> DestroyEntityCommandHandler::Process(DestroyEntityCommand& command, const CommandContext&) {
    _remover.Destroy(command.Entity, command.DestroyMethod.value_or(DisappearDestroyMethod{.Duration = 1}),
                     command.ActionInfo);
    co_return;
}

Task<> DestroyEntitiesCommandHandler::Process(DestroyEntitiesCommand& command, const CommandContext&) {
    // The loop runs over a copy, so changes that a destruction makes to the board's list can't
    // invalidate it. It goes from the back of the list to the front.
    Entities entities = _state.Entities;
    for (const EntityPtr& entity : entities | std::views::reverse) {
        if (std::ranges::count(command.Types, entity->Type) == 0) continue;
        _remover.Destroy(entity, command.DestroyMethod, command.AnalyticsAction);
    }
    co_return;
}

Task<> RemoveEntityCommandHandler::Process(RemoveEntityCommand& command, const CommandContext&) {
    _remover.Destroy(command.Entity, DisappearDestroyMethod{.Duration = 0.5f}, "removing_mode");
    co_return;
}

Task<> DestroyStaticObjectsCommandHandler::Process(DestroyStaticObjectsCommand& command, const CommandContext&) {
    Entities entities = _state.Entities;
    for (const EntityPtr& entity : entities | std::views::reverse) {
        if (entity->Type != EntityType::StaticObject) continue;
        // The link to the source is kept on the cell under the object, as the source's position. A
        // static object whose cell names another position stays.
        if (_map.GetCell(entity->Position()).RemoveGeneratorPos != command.Entity->Position()) continue;
        _remover.Destroy(entity, command.DestroyMethod, command.AnalyticsAction);
    }
    co_return;
}

}  // namespace game
