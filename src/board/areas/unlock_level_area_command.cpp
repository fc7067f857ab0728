#include "board/areas/unlock_level_area_command.h"

#include <algorithm>

#include "board/areas/area_entities.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/twisted_park/areas/park_reports.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "save/config/world/map_configs.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/settings/visual_system_settings.h"

DEFINE_RECORD(game::UnlockLevelAreaCommand)

namespace game {

using namespace engine;

Task<> UnlockLevelAreaCommandHandler::Process(UnlockLevelAreaCommand& command, const CommandContext&) {
    std::shared_ptr<Area> area = FindAreaOrReport(_state, command.AreaIndex);
    if (!area) co_return;
    const LevelAreaConfig& config = *area->Config;
    if (area->IsUnlocked()) {
        LogError(Format("Area {0} with index {1} is already unlocked!", config.Id, config.Index));
        co_return;
    }
    if (!command.IsFree) {
        if (!area->UnlockScheme->CanUnlock()) {
            LogError("Can't unlock area " + config.Id);
            co_return;
        }
        area->UnlockScheme->Unlock();
    }

    area->Unlock();
    Entities entities = EntitiesOfArea(_state, _map, area->Index);
    // The map uncovers the area's cells during this event.
    _events.Trigger<AreaUnlockedEvent>(area);
    ShowEntities(*area, entities);
    _events.Trigger<EntitiesBecomeAvailableEvent>(entities);

    if (config.AreaUnlockType == AreaUnlockType::Twisted) _parkReports.Send({&config.Id, 1}, "clear");
    if (config.AreaUnlockType == AreaUnlockType::TwistedIAP) _parkReports.Send({&config.Id, 1}, "paid_island");
}

void UnlockLevelAreaCommandHandler::ShowEntities(const Area& area, const Entities& entities) {
    Entities available;
    for (const EntityPtr& entity : entities) {
        const LevelCell& cell = _map.GetCell(entity->Position());
        bool isUncovered = !cell.IsBlockedByOtherObjects();
        if (area.Config->AreaUnlockType != AreaUnlockType::Twisted && !IsEntityStationary(*entity)) {
            _state.ViewsToUpdate.push_back(
                {entity, AreaSpawnUpdateMethod{isUncovered, _visuals.AreaUnlocked.ScaleDelay}});
        }
        if (cell.IsAccessible && isUncovered) available.push_back(entity);
    }
    if (!available.empty()) _analytics.EntitiesCreatedHandler(available, "area_unlock", {});
}

}  // namespace game
