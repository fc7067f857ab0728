#include "startup/init_services/basics/analytics_initializer.h"

#include "services/analytics/analytics_service.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "services/analytics/globals/ab_group_analytics_provider.h"
#include "simulation/time/i_time_service.h"

using namespace engine;

namespace game {

Task<> AnalyticsInitializer::Init() {
    if (!IsInitialized()) _analytics.SetCurrencies();
    if (!_data.Data) _data.Data = AnalyticsData{.LastLaunch = _time.Current(), .PlayDay = 1};
    // The record may have been made earlier, for a service that asked for it. Then it hasn't counted this launch.
    _data.Data->LaunchesToday = std::max(_data.Data->LaunchesToday, 1);
    if (!IsInitialized()) _abGroups.Init();
    MarkInitialized();
    co_return;
}

}  // namespace game
