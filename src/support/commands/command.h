#pragma once

#include <atomic>

#include "engine/container/lifecycle.h"
#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"
#include "support/commands/output.h"

// A command takes nothing, a parameter, a context, or a context and a parameter: Command<>, Command<TParam>,
// ContextCommand<TContext>, ContextCommand<TContext, TParam>. These are not the commands that change the game's state;
// those are in framework/commands.
namespace game::support {

template <class... Args>
class ICommand {
public:
    virtual ~ICommand() = default;
    virtual engine::Task<ResultCode> Execute(Args... args, engine::CancelToken token) = 0;
};

// Runners use a command several times, so an execution must leave nothing that disturbs the next one.
template <class... Args>
class Command : public ICommand<Args...>, public engine::IDisposable {
public:
    engine::Task<ResultCode> Execute(Args... args, engine::CancelToken token) final {
        return ExecuteAsync(args..., std::move(token));
    }
    void Dispose() final {
        if (!_disposed.exchange(true)) OnDispose();
    }

protected:
    virtual engine::Task<ResultCode> ExecuteAsync(Args... args, engine::CancelToken token) = 0;
    virtual void OnDispose() {}

private:
    std::atomic<bool> _disposed = false;
};

// Works synchronously and ignores the token. Its exceptions are thrown by the call itself and not through the task.
template <class... Args>
class SyncCommand : public Command<Args...> {
protected:
    virtual ResultCode OnExecute(Args... args) = 0;

private:
    engine::Task<ResultCode> ExecuteAsync(Args... args, engine::CancelToken) final {
        return engine::DoneTask(OnExecute(args...));
    }
};

template <class TContext, class... Param>
using IContextCommand = ICommand<TContext, Param...>;
template <class TContext, class... Param>
using ContextCommand = Command<TContext, Param...>;
template <class TContext, class... Param>
using SyncContextCommand = SyncCommand<TContext, Param...>;

// Marks a value as a command's parameter, not as its context.
template <class T>
struct Parameter {
    Parameter() = default;
    Parameter(T value) : Value(std::move(value)) {}
    operator const T&() const { return Value; }

    T Value{};
};

}  // namespace game::support
