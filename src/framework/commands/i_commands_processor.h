#pragma once

#include <memory>
#include <type_traits>
#include <utility>

#include "engine/tasks/task.h"
#include "framework/commands/held_command.h"

namespace game {

// Runs the handler of a command at once. If the handler never waits, everything is done when the call returns.
//
//     AddCurrencyCommand command{.Value = 5, .Currency = "Soft"};   // named: never braces inside a co_await
//     co_await _commands.Execute(std::move(command));               // or: _commands.Execute(…).Forget();
//
// To read what the handler wrote into the command, share it:
//
//     auto command = std::make_shared<AddRewardsCommand>(rewards, analytics);
//     co_await _commands.Execute(command);
class ICommandsProcessor {
public:
    virtual ~ICommandsProcessor() = default;

    // Runs the command, then the save step. The task fails when either fails; nothing is undone.
    template <class T>
    engine::Task<> Execute(T&& command) {
        return Run(HoldCommand(std::forward<T>(command)), SaveStep::Run);
    }
    // Runs the command without the save step, for when something else will save.
    template <class T>
    engine::Task<> ExecuteWithoutSave(T&& command) {
        return Run(HoldCommand(std::forward<T>(command)), SaveStep::Skip);
    }

protected:
    enum class SaveStep { Run, Skip };
    virtual engine::Task<> Run(std::unique_ptr<HeldCommand> command, SaveStep save) = 0;
};

}  // namespace game
