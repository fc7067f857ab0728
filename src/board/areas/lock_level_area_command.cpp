#include "board/areas/lock_level_area_command.h"

#include <exception>
#include <ranges>

#include "board/areas/area_entities.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "map/areas/area.h"
#include "migrations/map/map_migration_service.h"
#include "save/config/world/map_configs.h"

DEFINE_RECORD(game::LockLevelAreaCommand)

namespace game {

using namespace engine;

Task<> LockLevelAreaCommandHandler::Process(LockLevelAreaCommand& command, const CommandContext&) {
    std::shared_ptr<Area> area = FindAreaOrReport(_state, command.AreaIndex);
    if (!area) co_return;
    if (!area->IsUnlocked()) {
        LogError(Format("Area {0} with index {1} is already locked!", area->Config->Id, area->Config->Index));
        co_return;
    }
    area->Lock();

    // Entities that stay here are destroyed later, so a failure with one must not stop the others from leaving.
    std::exception_ptr firstFailure;
    Entities entities = EntitiesOfArea(_state, _map, area->Index);
    for (const EntityPtr& entity : entities | std::views::reverse) {
        try {
            _migration.ResolveEntityToMove(entity);
        } catch (...) {
            if (!firstFailure) firstFailure = std::current_exception();
        }
    }
    _migration.ResetMigrationState();
    if (firstFailure) std::rethrow_exception(firstFailure);
}

}  // namespace game
