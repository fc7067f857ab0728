#pragma once

#include <exception>
#include <unordered_map>

#include "engine/container/injected.h"
#include "engine/events/event.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/loggers/i_simple_logger.h"

namespace game {

class CommandContextResolver;
class IAnyCommandHandler;
class ICommandSaveProcessor;
class IDataLocker;
struct HandlerBinding;

// Unlocks the saved data while a handler runs, then runs the save step, and logs both. There is no queue: while a
// handler waits, other commands can run. The first handler to end locks the data for all of them.
class CommandsProcessor final : public ICommandsProcessor {
public:
    CommandsProcessor(CommandContextResolver& contextResolver, engine::All<HandlerBinding> handlers,
                      ICommandSaveProcessor& saveProcessor, IDataLocker& dataLocker,
                      engine::Named<ISimpleLogger, "CMD"> logger);

    // Raised once for each failed command, before its caller gets the failure.
    engine::Event<const HeldCommand&, const std::exception_ptr&> CommandFailed;

private:
    engine::Task<> Run(std::unique_ptr<HeldCommand> command, SaveStep save) override;
    IAnyCommandHandler& HandlerOf(const HeldCommand& command);
    void LogStep(std::string_view before, const HeldCommand& command, std::string_view after);
    void ReportFailure(const HeldCommand& command, const std::exception_ptr& failure);

    CommandContextResolver& _contextResolver;
    engine::All<HandlerBinding> _handlers;
    std::unordered_map<const engine::RecordType*, IAnyCommandHandler*> _cached;
    ICommandSaveProcessor& _saveProcessor;
    IDataLocker& _dataLocker;
    ISimpleLogger& _logger;
};

}  // namespace game
