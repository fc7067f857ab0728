/*
 * Runs a command from start to end: finds its handler by record type, lets it work on the unlocked
 * save data, then saves unless told to skip that. Any failure but a cancelled task is logged and
 * announced, then passed on to the caller.
 */
#include "framework/commands/commands_processor.h"

#include <stdexcept>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/bind_handler.h"
#include "framework/commands/command_context.h"
#include "framework/commands/i_command_save_processor.h"
#include "save/store/i_data_locker.h"

namespace game {

using namespace engine;

CommandsProcessor::CommandsProcessor(CommandContextResolver& contextResolver, All<HandlerBinding> handlers,
                                     ICommandSaveProcessor& saveProcessor, IDataLocker& dataLocker,
                                     Named<ISimpleLogger, "CMD"> logger)
    : _contextResolver(contextResolver),
      _handlers(std::move(handlers)),
      _saveProcessor(saveProcessor),
      _dataLocker(dataLocker),
      _logger(logger) {}

// The task owns the command, so it stays alive through both waits and while a failure is reported.
Task<> CommandsProcessor::Run(std::unique_ptr<HeldCommand> command, SaveStep save) {
    try {
        LogStep("start processing ", *command, "");
        {
            // The handler is looked up before this command unlocks the data, so a command without
            // a handler never does so.
            IAnyCommandHandler& handler = HandlerOf(*command);
            CommandContext context = _contextResolver.Create();
            IDataLocker::Scope unlocked(_dataLocker);
            co_await handler.ProcessAny(command->Record(), context);
        }
        if (save == SaveStep::Skip) {
            LogStep("", *command, " processed");
            co_return;
        }
        LogStep("", *command, " processed, saving...");
        // The scope above has ended by now. A failed save counts as a failure of the command,
        // although its handler has finished.
        co_await _saveProcessor.SaveAsync();
        _logger.Info("saved");
    } catch (const TaskCancelled&) {
        // The game quits while the handler waits. That isn't an error.
        throw;
    } catch (...) {
        ReportFailure(*command, std::current_exception());
        throw;
    }
}

IAnyCommandHandler& CommandsProcessor::HandlerOf(const HeldCommand& command) {
    // Types are compared by address, so each command class must have a single RecordType object.
    const RecordType* type = &command.Type();
    if (auto cached = _cached.find(type); cached != _cached.end()) return *cached->second;
    for (const HandlerBinding& binding : _handlers) {
        if (&binding.Command != type) continue;
        IAnyCommandHandler& handler = binding.Resolve(binding.Services);
        // A handler is resolved at its command's first run and reused from then on. A command
        // without a handler isn't remembered, so the list is searched again next time.
        _cached.emplace(type, &handler);
        return handler;
    }
    throw std::logic_error(Format("Handler for {0} is not registered", command.Name()));
}

void CommandsProcessor::LogStep(std::string_view before, const HeldCommand& command, std::string_view after) {
    // Checked first because turning the command into JSON would be wasted work with the level off.
    if (!_logger.IsOn(LogLevel::Info)) return;
    _logger.Info(Format("{0}{1} {2}{3}", before, command.Name(), command.ToJson(), after));
}

void CommandsProcessor::ReportFailure(const HeldCommand& command, const std::exception_ptr& failure) {
    _logger.Warning(Format("failed, {0}", FullTextOf(failure)));
    _logger.Error(failure);
    // Listeners run after the log has the failure.
    CommandFailed(command, failure);
}

}  // namespace game
