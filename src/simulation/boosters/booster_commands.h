/*
 * Defines a command and a handler for each way to use a booster: alone or on an entity. The
 * service creates the commands, and the handlers call the booster.
 */
#pragma once

#include <memory>

#include "framework/commands/i_command_handler.h"
#include "simulation/boosters/booster.h"

namespace game {

struct UseGeneralBoosterCommand {
    // The namespace is spelled out because the member has the same name as its type. Shared
    // ownership keeps the booster alive while the command is processed.
    std::shared_ptr<game::Booster> Booster;
    RECORD(UseGeneralBoosterCommand)
};

class UseGeneralBoosterCommandHandler final : public ICommandHandler<UseGeneralBoosterCommand> {
public:
    engine::Task<> Process(UseGeneralBoosterCommand& command, const CommandContext&) override;
};

struct UseEntityBoosterCommand {
    std::shared_ptr<TargetBooster> Booster;
    EntityPtr TargetEntity;
    // Records the target but not the booster, so the booster isn't among the fields that the
    // record describes.
    RECORD(UseEntityBoosterCommand, TargetEntity)
};

class UseEntityBoosterCommandHandler final : public ICommandHandler<UseEntityBoosterCommand> {
public:
    engine::Task<> Process(UseEntityBoosterCommand& command, const CommandContext&) override;
};

}  // namespace game
