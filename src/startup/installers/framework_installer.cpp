#include "startup/installers/framework_installer.h"

#include "engine/host/bind.h"
#include "engine/records/define.h"
#include "framework/assets/resources_assets_factory.h"
#include "framework/commands/bind_handler.h"
#include "framework/commands/command_context.h"
#include "framework/commands/command_save_processor.h"
#include "framework/commands/commands_processor.h"
#include "framework/commands/template_command.h"
#include "framework/loggers/logger_installer.h"
#include "framework/routes/app_router.h"
#include "framework/updates/persistent_frame_object.h"
#include "framework/updates/update_services.h"
#include "save/config/config_manager.h"
#include "save/store/bind_section.h"
#include "save/store/file_data_storage.h"
#include "save/store/local_data_saver.h"
#include "save/store/local_save_data_repository.h"
#include "save/store/migration_service.h"
#include "save/store/preference_data_storage.h"
#include "save/timers/game_clock.h"
#include "save/timers/global_time.h"
#include "save/timers/timer_service.h"
#include "save/wallet/core_wallets.h"
#include "save/wallet/inventory.h"
#include "services/ads/dummy_ads_service.h"
#include "services/analytics/data/global_time_providers.h"
#include "services/analytics/dispatch/analytics_dispatcher.h"
#include "services/analytics/dispatch/analytics_senders.h"
#include "services/analytics/dispatch/start_up_analytics.h"
#include "services/device/tech_data_service.h"
#include "ui/bindings/needed.h"
#include "ui/canvas/ui_camera.h"
#include "ui/windows/ui_window_manager.h"

DEFINE_RECORD(game::FrameworkSettings)

namespace game {

using namespace engine;

namespace {

void InstallSaveStore(Container& container, const FrameworkSettings& settings) {
    if (settings.useFileSave) {
        container.Bind<FileDataStorage>().As<IDataStorage>();
    } else {
        container.Bind<PreferenceDataStorage>().As<IDataStorage>();
    }
    container.Bind<LocalDataSaver>().As<IDataSaver, IDataLocker>();
    container.Bind<LocalSaveDataRepository>().As<ISaveDataRepository>();
    container.Bind<MigrationService>().As<IMigrationService>();
}

void InstallWindowManager(Container& container, const TemplateRef& source) {
    if (!source) {
        BindOnNewObject<UiWindowManager>(container, "UiWindowManager").As<IUiManager>();
        return;
    }
    auto copy = [source](Container& services) {
        return &source->CopyAs<UiWindowManager>({.Injector = &services, .Into = &Scenes::Current().Persistent()});
    };
    container.Bind<UiWindowManager>(copy).As<IUiManager>();
    container.Bind<UiCamera>(
        [](Container& services) { return &Needed<UiCamera>(services.Resolve<UiWindowManager>()); });
}

void InstallCoreWallet(Container& container, const FrameworkSettings& settings) {
    if (settings.useInventory) {
        container.Bind<Inventory>().As<IInventory, ISaveDataProvider, ILockableData>();
        container.Bind<core::InventoryWallet>().As<core::IWallet>();
    } else if (settings.useWallet) {
        container.Bind<core::PlayerWallet>().As<core::IWallet, ISaveDataProvider>();
    }
}

void InstallCore(Container& container, const FrameworkSettings& settings) {
    // The clock must be the first section: others ask for the time while they are read.
    BindSection<GameClock>(container);
    if (settings.useDummyAds) container.Bind<DummyAdsService>().As<IAdsService>();
    if (settings.useTimers) {
        container.Bind<TimerService>().As<ITimerService, ISaveDataProvider>();
        container.Bind<GlobalTime>().As<IGlobalTime>();
    }
    if (settings.useCommands) {
        InstallCommandsProcessor(container);
        container.Bind<CommandSaveProcessor>().As<ICommandSaveProcessor>();
    }
    container.Bind<core::AnalyticsService>().As<IAnalyticsService, IAnalyticsServiceLoader>();
    container.Bind<StartUpAnalytics>().As<IStartUpAnalytics>();
    container.Bind<AnalyticsLogSender>().As<IAnalyticsSender>();
    container.Bind<TechDataService>().As<ITechService>().Eager();
    if (settings.useGlobalAnalyticsEvents) {
        container.Bind<TotalDaysAnalyticsProvider>().As<ISaveDataProvider>().Eager();
        container.Bind<PlaytimeAnalyticsProvider>().As<ISaveDataProvider>().Eager();
    }
    container.Bind<AppRouter>().As<IAppRouter>();
    InstallSaveStore(container, settings);
    InstallWindowManager(container, settings.uiManagerTemplatePath);
    InstallCoreWallet(container, settings);
}

void InstallFrameworkCore(Container& container) {
    container.Bind<ResourcesAssetsFactory>().As<IAssetsFactory>().Eager();
    container.Bind<ConfigManager>().As<IConfigManager, IConfigEditor>().Eager();
    container.Bind<GeneralUpdateService>().As<UpdateService>().Eager();
    container.Bind<FastUpdateService>().As<IUpdateService, IDisposable>().Eager();
    container.Bind<LateUpdateService>().As<IUpdateService, IDisposable>().Eager();
    container.Bind<SimulationUpdateService>().As<IUpdateService, IDisposable>().Eager();
    // Not as IDisposable: the engine ends all objects before it ends the container.
    BindOnNewObject<PersistentFrameObject>(container, "PersistentFrameObject");
}

}  // namespace

void InstallFramework(Container& container) { InstallFramework(container, *LoadSettings<FrameworkSettings>()); }

void InstallFramework(Container& container, const FrameworkSettings& settings) {
    InstallCore(container, settings);
    InstallFrameworkCore(container);
    if (settings.useLogger) InstallLoggers(container, settings.logLevel);
}

void InstallCommandsProcessor(Container& container) {
    container.Bind<CommandContextResolver>();
    container.Bind<CommandsProcessor>().As<ICommandsProcessor>();
    BindHandler<TemplateCommandHandler>(container);
}

}  // namespace game
