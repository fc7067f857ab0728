#pragma once

#include <exception>

#include "engine/events/event.h"

namespace game {

class CommandsProcessor;
class HeldCommand;
class IErrorHandlerService;

// Turns every failed command into an error report.
class CommandExceptionService : public engine::Tracked {
public:
    CommandExceptionService(CommandsProcessor& commands, IErrorHandlerService& errorHandler);

    // Raised before the report is sent.
    engine::Event<const HeldCommand&, const std::exception_ptr&> CommandFailed;
    // False when any command has failed.
    bool CommandsValid() const { return _commandsValid; }

private:
    void Report(const HeldCommand& command, const std::exception_ptr& failure);

    IErrorHandlerService& _errorHandler;
    bool _commandsValid = true;
};

}  // namespace game
