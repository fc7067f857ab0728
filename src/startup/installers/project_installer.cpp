#include "startup/installers/project_installer.h"

#include "controllers/entity_controller_proxy.h"
#include "controllers/ui_controller_proxy.h"
#include "engine/host/bind.h"
#include "framework/events/event_router.h"
#include "migrations/migrations_installer.h"
#include "save/save_installer.h"
#include "services/ads/ads_installer.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "services/analytics/data/days_streak_analytics_data_provider.h"
#include "services/analytics/errors/error_handler_service.h"
#include "services/analytics/game/currency_counters.h"
#include "services/analytics/globals/analytics_data_parameters.h"
#include "services/analytics/sdks/sdk_senders.h"
#include "services/analytics/sdks/static_analytics_storage.h"
#include "services/consent/consent_installer.h"
#include "services/device/device_installer.h"
#include "startup/application_entry.h"
#include "startup/application_entry_analytics.h"
#include "startup/installers/framework_installer.h"
#include "startup/network/network_installer.h"
#include "ui/ui_installer.h"

using namespace engine;

namespace game {
namespace {

void InstallRoot(Container& container) {
    InstallSaveSections(container);
    InstallMigrations(container);
    InstallDevice(container);
    InstallAds(container);
    InstallConsent(container);
    container.Bind<ApplicationEntry>().As<IApplicationState>().Eager().OnCreated(
        [](ApplicationEntry& entry) { entry.LoadGameScene().Forget(); });
    container.Bind<EventRouter>().As<IEventRouter, IEventProvider>();
    container.Bind<EntityControllerProxy>().As<IEntityController>();
    container.Bind<UIControllerProxy>().As<IUIController>();
}

void InstallAnalytics(Container& container) {
    container.Bind<ErrorHandlerService>().As<IErrorHandlerService>();
    container.Bind<EventAnalyticsWrapper>().As<IAnalyticsSender, IDeviceIdProvider>();
    container.Bind<StaticAnalyticsStorage>().As<IAnalyticsSender>();
    container.Bind<AnalyticsDataProvider>().As<ISaveDataProvider>().Eager();
    container.Bind<AnalyticsDataParameters>().As<IConfigRequester>().Eager();
    container.Bind<CurrencyCounters>();
    container.Bind<AnalyticsService>().As<IConfigRequester>().Eager();
    container.Bind<ApplicationEntryAnalytics>().Eager();
    container.Bind<DaysStreakAnalyticsDataProvider>().As<ISaveDataProvider>().Eager();
}

}  // namespace

void InstallProject(Container& container) {
    InstallFramework(container);
    InstallFrameworkUi(container);
    InstallRoot(container);
    InstallAnalytics(container);
    InstallNetwork(container);
}

}  // namespace game
