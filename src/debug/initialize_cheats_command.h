#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"

namespace game {

// Runs once at the start. A developer's build will wire the debug menu here; a player's does nothing.
struct InitializeCheatsCommand {
    RECORD(InitializeCheatsCommand)
};

class InitializeCheatsCommandHandler final : public ICommandHandler<InitializeCheatsCommand> {
public:
    engine::Task<> Process(InitializeCheatsCommand&, const CommandContext&) override;
};

}  // namespace game
