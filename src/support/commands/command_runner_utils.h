#pragma once

#include <deque>
#include <functional>
#include <vector>

#include "engine/tasks/task.h"
#include "support/commands/output.h"

namespace game::support::CommandRunnerUtils {

// Turns any end of the execution, also a failure, into an output. The task itself fails only when logException throws.
engine::Task<Output> ExecuteAsync(std::function<engine::Task<ResultCode>()> execute,
                                  std::function<void(const std::exception_ptr&)> logException);

// Returns the command that has been idle the longest. If none is idle, creates one and adds it to the list of all
// commands.
template <class Command, class Create>
Command GetCommandForExecution(std::deque<Command>& commandPool, std::vector<Command>& commands, Create createCommand) {
    if (commandPool.empty()) return commands.emplace_back(createCommand());
    Command command = std::move(commandPool.front());
    commandPool.pop_front();
    return command;
}

template <class Command>
void OnCommandExecutionFinish(std::deque<Command>& commandPool, Command command) {
    commandPool.push_back(std::move(command));
}

}  // namespace game::support::CommandRunnerUtils
