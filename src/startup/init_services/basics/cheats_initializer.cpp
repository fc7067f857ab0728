#include "startup/init_services/basics/cheats_initializer.h"

#include "debug/initialize_cheats_command.h"
#include "framework/commands/i_commands_processor.h"
#include "save/sections/cheats_data.h"
#include "simulation/time/i_time_service.h"

using namespace engine;

namespace game {

Task<> CheatsInitializer::Init() {
    if (IsInitialized()) co_return;
    MarkInitialized();
    _cheats.Data.GetOrCreate();
    _time.Initialize();
    co_await _commands.ExecuteWithoutSave(InitializeCheatsCommand());
}

}  // namespace game
