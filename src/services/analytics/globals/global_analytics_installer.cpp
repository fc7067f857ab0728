/*
 * Registers the frame rate counter as an object of the scene and the providers of global
 * parameters as eager objects of the container. A new provider has to be added here, at the place
 * where its parameters should appear.
 */
#include "services/analytics/globals/global_analytics_installer.h"

#include "engine/container/container.h"
#include "engine/container/lifecycle.h"
#include "engine/host/bind.h"
#include "save/config/i_config_requester.h"
#include "services/analytics/globals/ab_group_analytics_provider.h"
#include "services/analytics/globals/fps_counter.h"
#include "services/analytics/globals/game_state_global_analytics_provider.h"
#include "services/analytics/globals/live_ops_providers.h"
#include "services/analytics/globals/player_providers.h"
#include "services/analytics/i_fps_counter.h"

namespace game {

using namespace engine;

void InstallGlobalAnalytics(Container& container) {
    BindInScene<FpsCounter>(container).As<IFpsCounter>();

    // This order is that of the parameters.
    container.Bind<WalletGlobalAnalyticsProvider>().Eager();
    // Bound as IDisposable too, because its event subscriptions have to be ended through Dispose.
    container.Bind<GameStateGlobalAnalyticsProvider>().As<IDisposable>().Eager();
    // Bound as IConfigRequester too, so that it can be found among the objects that load configs.
    container.Bind<PlayerGlobalAnalyticsProvider>().As<IConfigRequester>().Eager();
    container.Bind<AbGroupAnalyticsProvider>().Eager();
    container.Bind<DovoredoVaruGlobalAnalyticsProvider>().Eager();
    container.Bind<LiveOpsIslandsGlobalAnalyticsProvider>().Eager();
}

}  // namespace game
