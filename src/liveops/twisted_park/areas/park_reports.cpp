/*
 * Gathers the park's progress at the moment of the call and sends it with one action name. The
 * figures come from live state, so it matters whether a caller sends before or after it changes
 * them.
 */
#include "liveops/twisted_park/areas/park_reports.h"

#include <algorithm>

#include "liveops/framework/live_ops_analytics_helper.h"
#include "save/sections/twisted_park_data.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

void ParkReports::Send(std::span<const std::string> areaIds, std::string_view action) const {
    const TwistedAreasData& areas = _park.Data->AreasData;
    auto sources = std::ranges::count_if(_state.Entities, [](const EntityPtr& entity) {
        return entity->Type == EntityType::TwistedParkSource && entity->Availability() == ObjectAvailability::Available;
    });
    // The list's size covers all recorded heals, the next figure only those since the last
    // clearing: after two heals, a clearing and one more heal they are 3 and 1.
    _analytics.SendTwistedParkAction(areaIds, action, static_cast<int>(areas.HealedAreasIndices.size()),
                                     areas.HealedAreasCurrentCount, static_cast<int>(sources),
                                     _liveOps.GetParkHealingLaunchDate());
}

}  // namespace game
