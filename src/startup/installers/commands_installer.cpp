#include "startup/installers/commands_installer.h"

#include "engine/container/container.h"
#include "simulation/game_state_command_save_processor.h"
#include "startup/installers/framework_installer.h"

namespace game {

void InstallCommands(engine::Container& container) {
    InstallCommandsProcessor(container);
    container.Bind<GameStateCommandSaveProcessor>().As<ICommandSaveProcessor>();
}

}  // namespace game
