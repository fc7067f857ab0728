#include "debug/initialize_cheats_command.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::InitializeCheatsCommand)

namespace game {

engine::Task<> InitializeCheatsCommandHandler::Process(InitializeCheatsCommand&, const CommandContext&) {
    return engine::DoneTask();
}

}  // namespace game
