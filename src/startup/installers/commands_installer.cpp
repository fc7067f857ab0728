#include "startup/installers/commands_installer.h"

#include "debug/initialize_cheats_command.h"
#include "framework/commands/bind_handler.h"
#include "framework/installers/framework_installer.h"
#include "simulation/game_state_command_save_processor.h"

namespace game {

void InstallCommands(engine::Container& container) {
    InstallCommandsProcessor(container);
    container.Bind<GameStateCommandSaveProcessor>().As<ICommandSaveProcessor>();

    BindHandler<InitializeCheatsCommandHandler>(container);
}

}  // namespace game
