#include "debug/debug_installer.h"

#include "debug/i_cheat_service.h"
#include "debug/initialize_cheats_command.h"
#include "engine/container/container.h"
#include "framework/commands/bind_handler.h"

namespace game {

void InstallDebug(engine::Container& container) {
    container.Bind<NoCheats>().As<ICheatService>();
    BindHandler<InitializeCheatsCommandHandler>(container);
}

}  // namespace game
