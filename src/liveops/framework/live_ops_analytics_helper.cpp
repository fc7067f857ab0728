/*
 * Tells analytics when the current run of an event began, from the CurrentLaunchTime of its
 * record.
 */
#include "liveops/framework/live_ops_analytics_helper.h"

#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

DateTime LiveOpsAnalyticsHelper::GetLaunchDate(const BaseLiveOpsProcessor* processor) const {
    return processor ? processor->Data().CurrentLaunchTime : _time.Current();
}

DateTime LiveOpsAnalyticsHelper::GetParkHealingLaunchDate() const {
    // GetActiveProcessor gives null when no such event runs, and the result is then the present
    // time.
    return GetLaunchDate(_liveOpses.GetActiveProcessor(LiveOpsType::ParkHealing));
}

}  // namespace game
