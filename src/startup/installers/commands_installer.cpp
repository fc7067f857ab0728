#include "startup/installers/commands_installer.h"

#include "debug/initialize_cheats_command.h"
#include "framework/commands/bind_handler.h"
#include "framework/commands/command_context.h"
#include "framework/commands/commands_processor.h"
#include "framework/commands/template_command.h"
#include "simulation/game_state_command_save_processor.h"

namespace game {

void InstallCommands(engine::Container& container) {
    container.Bind<CommandContextResolver>();
    container.Bind<CommandsProcessor>().As<ICommandsProcessor>();
    container.Bind<GameStateCommandSaveProcessor>().As<ICommandSaveProcessor>();

    BindHandler<TemplateCommandHandler>(container);
    BindHandler<InitializeCheatsCommandHandler>(container);
}

}  // namespace game
