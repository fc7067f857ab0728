#pragma once

#include <memory>
#include <mutex>

#include "engine/loop/frame_loop.h"
#include "engine/strings/format.h"
#include "framework/utils/class_name.h"
#include "support/commands/command.h"
#include "support/commands/command_runner_utils.h"
#include "support/common/i_logger.h"
#include "support/common/object_disposed_exception.h"

namespace game::support {

template <class TCommand>
class ICommandFactory {
public:
    virtual ~ICommandFactory() = default;
    virtual std::unique_ptr<TCommand> Create() = 0;
};

template <class TCommand, class... Args>
class ICommandRunner {
public:
    virtual ~ICommandRunner() = default;
    // A failure of the command is reported in the output. The task is cancelled only when the token was cancelled
    // before the end of the run.
    virtual engine::Task<Output> Run(Args... args, engine::CancelToken token) = 0;
};

// Runs commands of one class. Runs at the same time get different command objects, which are used again later. Any
// thread may run commands that don't wait; those that wait belong to the game's thread. Factory and logger must outlive
// the runs.
template <class TCommand, class... Args>
class CommandRunner final : public ICommandRunner<TCommand, Args...>, public engine::IDisposable {
    static_assert(std::derived_from<TCommand, ICommand<Args...>> && std::derived_from<TCommand, engine::IDisposable>);

public:
    explicit CommandRunner(ICommandFactory<TCommand>& commandFactory, ILogger* logger = nullptr)
        : _state(std::make_shared<State>(commandFactory, logger)) {}
    ~CommandRunner() override {
        engine::Guarded(LogTag(), [this] { Dispose(); });
    }
    CommandRunner(const CommandRunner&) = delete;

    engine::Task<Output> Run(Args... args, engine::CancelToken token) override {
        return RunAsync(_state, args..., std::move(token));
    }

    // Cancels all runs in progress, and disposes every command.
    void Dispose() override {
        std::shared_ptr<State> state = _state;
        std::lock_guard lock(state->Mutex);
        if (state->TokenSource.IsCancelled()) return;
        state->TokenSource.Cancel();
        for (const CommandPtr& command : std::exchange(state->Commands, {})) {
            try {
                command->Dispose();
            } catch (...) {
                state->LogException(std::current_exception());
            }
        }
        state->CommandPool.clear();
    }

private:
    using CommandPtr = std::shared_ptr<TCommand>;

    // Shared with the runs, which may outlive the runner.
    struct State {
        State(ICommandFactory<TCommand>& factory, ILogger* logger) : Factory(factory), Logger(logger) {}

        CommandPtr GetCommandForExecution() {
            std::lock_guard lock(Mutex);
            auto create = [this] { return CommandPtr(Factory.Create()); };
            return CommandRunnerUtils::GetCommandForExecution(CommandPool, Commands, create);
        }
        void OnCommandExecutionFinish(CommandPtr command) {
            std::lock_guard lock(Mutex);
            CommandRunnerUtils::OnCommandExecutionFinish(CommandPool, std::move(command));
        }
        // The lock is needed since linking changes the runner's token, as unlinking does.
        std::shared_ptr<engine::CancelSource> LinkTo(const engine::CancelToken& token) {
            std::lock_guard lock(Mutex);
            if (TokenSource.IsCancelled()) throw ObjectDisposedException("the runner of " + LogTag());
            return {new engine::CancelSource{TokenSource.Token(), token}, [this](engine::CancelSource* linked) {
                        std::lock_guard unlinking(Mutex);
                        delete linked;
                    }};
        }
        void LogException(const std::exception_ptr& failure) const {
            if (Logger) Logger->LogException(failure);
        }

        ICommandFactory<TCommand>& Factory;
        ILogger* const Logger;
        std::recursive_mutex Mutex;  // a run may end inside Dispose
        engine::CancelSource TokenSource;
        std::vector<CommandPtr> Commands;
        std::deque<CommandPtr> CommandPool;
    };

    static const std::string& LogTag() {
        static const std::string tag = FullClassName(typeid(TCommand));
        return tag;
    }

    static engine::Task<Output> RunAsync(std::shared_ptr<State> state, Args... args, engine::CancelToken token) {
        if (state->Logger) state->Logger->Debug(LogTag(), "Run");
        CommandPtr command = state->GetCommandForExecution();
        std::shared_ptr<engine::CancelSource> linked = state->LinkTo(token);
        auto execute = [&] { return command->Execute(args..., linked->Token()); };
        auto logException = [&](const std::exception_ptr& failure) { state->LogException(failure); };
        Output output = co_await CommandRunnerUtils::ExecuteAsync(execute, logException);
        linked.reset();

        state->OnCommandExecutionFinish(command);
        if (state->Logger)
            state->Logger->Debug(LogTag(), engine::Format("Finished ({0}, {1})", output.Status, output.Result));
        token.ThrowIfCancelled();
        co_return output;
    }

    const std::shared_ptr<State> _state;
};

template <class TCommand>
using IContextCommandFactory = ICommandFactory<TCommand>;
template <class TCommand, class TContext, class... Param>
using IContextCommandRunner = ICommandRunner<TCommand, TContext, Param...>;
template <class TCommand, class TContext, class... Param>
using ContextCommandRunner = CommandRunner<TCommand, TContext, Param...>;

}  // namespace game::support
