#pragma once

#include <memory>

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class GameState;
class IEntityCreator;
struct Worker;

// Frees a worker or an updatable whose time is over.
struct ReleaseWorkerCommand {
    std::shared_ptr<game::Worker> Worker;
    RECORD(ReleaseWorkerCommand, Worker)
};

class ReleaseWorkerCommandHandler final : public ICommandHandler<ReleaseWorkerCommand> {
public:
    ReleaseWorkerCommandHandler(GameState& state, IEntityCreator& creator) : _state(state), _creator(creator) {}

    engine::Task<> Process(ReleaseWorkerCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityCreator& _creator;
};

}  // namespace game
