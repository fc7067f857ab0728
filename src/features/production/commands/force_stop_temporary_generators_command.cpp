/*
 * Cuts the remaining time of the twisted park sources in one area, and leaves their end to the
 * simulation. It goes through all entities and picks them by type and by the area of the cell they
 * stand on.
 */
#include "features/production/commands/force_stop_temporary_generators_command.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entity_type.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

DEFINE_RECORD(game::ForceStopTemporaryGeneratorsCommand)

namespace game {

using namespace engine;

Task<> ForceStopTemporaryGeneratorsCommandHandler::Process(ForceStopTemporaryGeneratorsCommand& command,
                                                           const CommandContext&) {
    constexpr float kLastMoment = 0.1f;  // not 0: the simulation ends them in its usual way
    for (const EntityPtr& entity : _state.Entities) {
        // The type is tested first, so the map is asked only about these sources.
        if (entity->Type == EntityType::TwistedParkSource &&
            _map.GetCell(entity->Position()).Area.Index == command.AreaIndex) {
            // Set whatever was left: 40 becomes 0.1.
            entity->Get<IUpdatableEntity>().TimeLeft = kLastMoment;
        }
    }
    co_return;
}

}  // namespace game
