/*
 * Registers the two timer event services under the common ILiveOpsService interface, and the
 * command handler that shortens running construction when a time reduction is launched.
 */
#include "liveops/framework/timers/timer_events_installer.h"

#include "framework/commands/bind_handler.h"
#include "liveops/framework/timers/reduce_launched_stubs_time_command.h"
#include "liveops/framework/timers/ui/timer_live_ops_services.h"

namespace game {

void InstallTimerEvents(engine::Container& container) {
    container.Bind<TimeReductionLiveOpsService>().As<ILiveOpsService>();
    container.Bind<SkipTimerBySoftLiveOpsService>().As<ILiveOpsService>();
    BindHandler<ReduceLaunchedStubsTimeCommandHandler>(container);
}

}  // namespace game
