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

// Opens the data lock around each handler, runs the save step, and writes both to the log. It keeps no queue: while a
// handler waits, other commands come and go, and the first to end closes the lock for all.
class CommandsProcessor final : public ICommandsProcessor {
public:
    CommandsProcessor(CommandContextResolver& contextResolver, engine::All<HandlerBinding> handlers,
                      ICommandSaveProcessor& saveProcessor, IDataLocker& dataLocker,
                      engine::Named<ISimpleLogger, "CMD"> logger);

    // Once per failed command, before its caller learns of it.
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
