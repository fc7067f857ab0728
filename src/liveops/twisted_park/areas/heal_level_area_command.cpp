/*
 * Records one healed area in the park's saved data and then refreshes the flag that says whether
 * the whole park is healed. The event goes out last, so its listeners find the list, the count and
 * the flag already updated.
 */
#include "liveops/twisted_park/areas/heal_level_area_command.h"

#include <algorithm>

#include "board/areas/area_entities.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/commands/command_context.h"
#include "framework/events/catalogue/twisted_park_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/twisted_park/i_twisted_area_service.h"
#include "map/areas/area.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/map_configs.h"
#include "save/sections/twisted_park_data.h"

DEFINE_RECORD(game::HealLevelAreaCommand)

namespace game {

using namespace engine;

bool IsWholeParkHealed(const IConfigManager& configs, const TwistedAreasData& areas) {
    // Goes by the configs, not by the areas on the map. With indices 1, 2 and 3 in the configs, a
    // healed list of 1 and 3 gives false; with no configs the answer is true.
    return std::ranges::all_of(configs.Get<TwistedLevelAreaConfig>(), [&areas](const auto* config) {
        return std::ranges::count(areas.HealedAreasIndices, config->Index) > 0;
    });
}

Task<> HealLevelAreaCommandHandler::Process(HealLevelAreaCommand& command, const CommandContext&) {
    std::shared_ptr<Area> area = FindAreaOrReport(_state, command.AreaIndex);
    if (!area) co_return;
    if (!area->IsUnlocked()) {
        LogError(Format("Area {0} with index {1} is locked!", area->Config->Id, area->Index));
        co_return;
    }
    TwistedAreasData& areas = _park.Data->AreasData;
    areas.HealedAreasIndices.push_back(area->Index);
    // ClearCurrentHealedAreasCountCommand sets this count back to zero but leaves the list above
    // as it is.
    ++areas.HealedAreasCurrentCount;
    _areas.SetAllAreasHealed(IsWholeParkHealed(_configs, areas));
    _events.Trigger<TwistedAreaHealedEvent>();
}

}  // namespace game
