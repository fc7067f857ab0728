/*
 * Fills a container with the bindings of the framework. FrameworkSettings decides on two optional
 * parts: the commands with their save processor, and the loggers. The rest is bound in every case:
 * router, assets, configuration, update services and frame object. The short overload loads the
 * settings itself and passes them to the other one.
 */
#include "framework/installers/framework_installer.h"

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

DEFINE_RECORD(game::FrameworkSettings)

namespace game {

using namespace engine;

namespace {

void InstallCore(Container& container, const FrameworkSettings& settings) {
    // With useCommands off, neither ICommandsProcessor nor ICommandSaveProcessor is bound here, so
    // code that needs one of them depends on this setting.
    if (settings.useCommands) {
        InstallCommandsProcessor(container);
        container.Bind<CommandSaveProcessor>().As<ICommandSaveProcessor>();
    }
    container.Bind<AppRouter>().As<IAppRouter>();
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

// The loaded settings need to live only for this call: the log level is passed on by value, and no
// binding keeps a reference to them.
void InstallFramework(Container& container) { InstallFramework(container, *LoadSettings<FrameworkSettings>()); }

void InstallFramework(Container& container, const FrameworkSettings& settings) {
    InstallCore(container, settings);
    InstallFrameworkCore(container);
    // logLevel becomes the global mask, which limits the mask of each standard logger.
    if (settings.useLogger) InstallLoggers(container, settings.logLevel);
}

void InstallCommandsProcessor(Container& container) {
    container.Bind<CommandContextResolver>();
    container.Bind<CommandsProcessor>().As<ICommandsProcessor>();
    BindHandler<TemplateCommandHandler>(container);
}

}  // namespace game
