#pragma once

#include <string>

#include "framework/commands/i_command_handler.h"

namespace game {

class GameState;
class IEntityCreator;
class TwistedParkDataProvider;

struct SetTwistedParkVariantCommand {
    std::string NewVariantId;
    RECORD(SetTwistedParkVariantCommand, NewVariantId)
};

class SetTwistedParkVariantCommandHandler final : public ICommandHandler<SetTwistedParkVariantCommand> {
public:
    explicit SetTwistedParkVariantCommandHandler(TwistedParkDataProvider& park) : _park(park) {}
    engine::Task<> Process(SetTwistedParkVariantCommand& command, const CommandContext&) override;

private:
    TwistedParkDataProvider& _park;
};

// Puts every twisted source back to its first level. Workers who were busy there are free again.
struct UpdateTwistedGeneratorsVariantsCommand {
    RECORD(UpdateTwistedGeneratorsVariantsCommand)
};

class UpdateTwistedGeneratorsVariantsCommandHandler final
    : public ICommandHandler<UpdateTwistedGeneratorsVariantsCommand> {
public:
    UpdateTwistedGeneratorsVariantsCommandHandler(GameState& state, IEntityCreator& creator)
        : _state(state), _creator(creator) {}
    engine::Task<> Process(UpdateTwistedGeneratorsVariantsCommand&, const CommandContext&) override;

private:
    GameState& _state;
    IEntityCreator& _creator;
};

}  // namespace game
