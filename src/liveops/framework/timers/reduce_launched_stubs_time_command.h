#pragma once

#include "framework/commands/i_command_handler.h"

namespace game {

class GameState;
class TimeCalculationService;

// Shortens all construction that workers are busy with, as if it had been started during the event.
struct ReduceLaunchedStubsTimeCommand {
    RECORD(ReduceLaunchedStubsTimeCommand)
};

class ReduceLaunchedStubsTimeCommandHandler final : public ICommandHandler<ReduceLaunchedStubsTimeCommand> {
public:
    ReduceLaunchedStubsTimeCommandHandler(GameState& state, TimeCalculationService& times)
        : _state(state), _times(times) {}

    engine::Task<> Process(ReduceLaunchedStubsTimeCommand&, const CommandContext&) override;

private:
    GameState& _state;
    const TimeCalculationService& _times;
};

}  // namespace game
