#pragma once

#include <string>

#include "framework/commands/i_command_handler.h"

namespace game {

// The model of a command: a plain record. Services and views stay out of its RECORD line, which is what the log shows.
struct TemplateCommand {
    std::string SomeArg1;
    int SomeArg2 = 0;

    RECORD(TemplateCommand, SomeArg1, SomeArg2)
};

// The handler gets its services through the constructor, and has a BindHandler line in its folder's list.
class TemplateCommandHandler final : public ICommandHandler<TemplateCommand> {
public:
    engine::Task<> Process(TemplateCommand& command, const CommandContext&) override;
};

}  // namespace game
