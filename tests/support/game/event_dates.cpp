#include "support/game/event_dates.h"

#include "engine/strings/format.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "liveops/framework/machine/live_ops_calendar.h"
#include "save/config/liveops/live_ops_configs.h"
#include "simulation/time/i_time_service.h"
#include "support/game/game_run.h"

using namespace engine;
using namespace game;

TimeSpan UntilFirstHourOf(GameRun& run, std::string_view event) {
    const LiveOpsConfig* config = run.Get<LiveOpsCalendar>().Find(event);
    if (!config) throw std::runtime_error(Format("there is no event \"{0}\"", event));
    const DateTime now = run.Get<ITimeService>().Current();
    const auto cycle = TimeSpan::FromSeconds(config->Duration + config->Cooldown);
    return ActivateableUtils::GetLaunchDate(*config, {}, now) + cycle + TimeSpan::FromHours(1) - now;
}
