#pragma once

#include <deque>
#include <functional>
#include <vector>

#include "engine/tasks/task.h"
#include "support/commands/output.h"

namespace game::support::CommandRunnerUtils {

// However the execution ends, that is an output. The task fails only when logException does.
engine::Task<Output> ExecuteAsync(std::function<engine::Task<ResultCode>()> execute,
                                  std::function<void(const std::exception_ptr&)> logException);

// The one that has been idle longest; else a new one, which joins the list of all.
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
