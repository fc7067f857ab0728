#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class TimeCalculationService;

// Starts an entity's timer without a worker. The caller must check that it isn't running yet.
struct AssignUpdatableCommand {
    EntityPtr Entity;

    RECORD(AssignUpdatableCommand, Entity)
};

class AssignUpdatableCommandHandler final : public ICommandHandler<AssignUpdatableCommand> {
public:
    explicit AssignUpdatableCommandHandler(GameState& state) : _state(state) {}
    engine::Task<> Process(AssignUpdatableCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

// Sets an entity's timer back to its full time.
struct RestartTimerCommand {
    EntityPtr Entity;

    RECORD(RestartTimerCommand, Entity)
};

class RestartTimerCommandHandler final : public ICommandHandler<RestartTimerCommand> {
public:
    explicit RestartTimerCommandHandler(TimeCalculationService& times) : _times(times) {}
    engine::Task<> Process(RestartTimerCommand& command, const CommandContext&) override;

private:
    TimeCalculationService& _times;
};

}  // namespace game
