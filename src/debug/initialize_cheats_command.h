#pragma once

#include "engine/container/injected.h"
#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class DebugMenu;
struct DebugMode;

// Runs once at the start, and creates the debug menu. In a player's game it does nothing.
struct InitializeCheatsCommand {
    RECORD(InitializeCheatsCommand)
};

class InitializeCheatsCommandHandler final : public ICommandHandler<InitializeCheatsCommand> {
public:
    InitializeCheatsCommandHandler(engine::Optional<DebugMode> debugMode, engine::Lazy<DebugMenu> menu)
        : _debugMode(debugMode), _menu(menu) {}

    engine::Task<> Process(InitializeCheatsCommand&, const CommandContext&) override;

private:
    engine::Optional<DebugMode> _debugMode;
    engine::Lazy<DebugMenu> _menu;
};

}  // namespace game
