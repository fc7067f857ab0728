/*
 * Listens for failed commands and reports each with its context, its JSON and the text of the
 * exception.
 */
#include "services/analytics/errors/command_exception_service.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/commands_processor.h"
#include "services/analytics/errors/i_error_handler_service.h"

using namespace engine;

namespace game {

CommandExceptionService::CommandExceptionService(CommandsProcessor& commands, IErrorHandlerService& errorHandler)
    : _errorHandler(errorHandler) {
    commands.CommandFailed.Add(
        *this, [this](const HeldCommand& command, const std::exception_ptr& failure) { Report(command, failure); });
}

void CommandExceptionService::Report(const HeldCommand& command, const std::exception_ptr& failure) {
    // Set before the event is raised, so that handlers asking CommandsValid already get false. It
    // is never set back to true.
    _commandsValid = false;
    CommandFailed(command, failure);
    std::string context = command.FailureContext();
    // The line break is added only to a context that has text, so an empty one leaves no blank
    // line.
    if (!context.empty()) context += '\n';
    _errorHandler.SendErrorInfo("command_processing_error", command.Name(),
                                Format("Serialized command:\n{0}{1}\n\nException:\n{2}", context, command.ToJson(),
                                       DescribeException(failure)));
}

}  // namespace game
