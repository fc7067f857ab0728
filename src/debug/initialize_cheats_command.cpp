/*
 * Creates the debug menu if a DebugMode is bound. Otherwise the lazy _menu is never touched here.
 */
#include "debug/initialize_cheats_command.h"

#include "debug/debug_menu.h"
#include "engine/records/define.h"

DEFINE_RECORD(game::InitializeCheatsCommand)

namespace game {

using namespace engine;

Task<> InitializeCheatsCommandHandler::Process(InitializeCheatsCommand&, const CommandContext&) {
    if (_debugMode) _menu->Create();
    co_return;
}

}  // namespace game
