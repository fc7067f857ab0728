/*
 * Connects the parts of the rating prompt: the service that decides, the window that asks, the
 * handlers that store the state, and the two objects that drive the service.
 */
#include "services/rate_us/rate_us_installer.h"

#include "engine/container/container.h"
#include "framework/commands/bind_handler.h"
#include "save/config/i_config_requester.h"
#include "services/rate_us/i_rate_us_service.h"
#include "services/rate_us/rate_us_commands.h"
#include "services/rate_us/rate_us_service.h"
#include "services/rate_us/rate_us_system.h"
#include "services/rate_us/ui/rate_us_popup_view_model.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"

namespace game {

using namespace engine;

void InstallRateUs(Container& container) {
    // Both interfaces share a binding because LoadConfigs fills the config that Initialize reads.
    container.Bind<RateUsService>().As<IRateUsService, IConfigRequester>();
    container.Bind<RateUsWindows>().As<IRateUsWindows>();
    // RateUsService changes its saved state through these three commands, so each needs its
    // handler.
    BindHandler<ResetRateUsStateCommandHandler>(container);
    BindHandler<SetRateUsCooldownCommandHandler>(container);
    BindHandler<SetRateUsRatedStateCommandHandler>(container);
    BindSystem<RateUsSystem>(container);
    BindInitService<RateUsServiceInitializer>(container);
}

}  // namespace game
