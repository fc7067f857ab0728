#pragma once

#include <string>

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class IConfigManager;

// Sets a character's timer for a product. The AssignUpdatableCommand that follows starts the timer, and saves.
struct AssignProductToCharacterCommand {
    EntityPtr Character;
    std::string ProductID;
    int ProductCount = 0;
    RECORD(AssignProductToCharacterCommand, Character, ProductID, ProductCount)
};

class AssignProductToCharacterCommandHandler final : public ICommandHandler<AssignProductToCharacterCommand> {
public:
    explicit AssignProductToCharacterCommandHandler(IConfigManager& configs) : _configs(configs) {}

    engine::Task<> Process(AssignProductToCharacterCommand& command, const CommandContext&) override;

private:
    IConfigManager& _configs;
};

}  // namespace game
