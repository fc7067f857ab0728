#pragma once

#include <string>

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class GameState;
class IEntityProcessor;
struct CommandContext;
struct MergeSystemSettings;

// Takes the traded animal off the board. Fails when there is none.
struct AviaryExchangeAnimalCommand {
    std::string AnimalToExchangeId;
    std::string AnimalsCollectionToReceiveId;

    RECORD(AviaryExchangeAnimalCommand, AnimalToExchangeId, AnimalsCollectionToReceiveId)
};

class AviaryExchangeAnimalCommandHandler final : public ICommandHandler<AviaryExchangeAnimalCommand> {
public:
    AviaryExchangeAnimalCommandHandler(const GameState& state, IEntityProcessor& entities,
                                       const MergeSystemSettings& settings)
        : _state(state), _entities(entities), _settings(settings) {}

    engine::Task<> Process(AviaryExchangeAnimalCommand& command, const CommandContext&) override;

private:
    const GameState& _state;
    IEntityProcessor& _entities;
    const MergeSystemSettings& _settings;
};

}  // namespace game
