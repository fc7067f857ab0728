#pragma once

#include <functional>

#include "support/commands/async_command.h"

// Commands that may need several attempts, counted from 1. The first attempt always runs. IsAttemptAvailable decides
// about each later one, and may wait before it. When it returns false, the result is kNumberOfAttemptsExceeded.
namespace game::support {

// Thrown by an attempt that asks for another. Any other end of an attempt ends the execution.
class AttemptFailedException final : public std::exception {};

engine::Task<ResultCode> RunAttempts(std::function<engine::Task<ResultCode>(int)> attempt,
                                     std::function<engine::Task<bool>(int)> isAvailable);

template <class... Param>
class AsyncCommandWithRetries : public AsyncCommand<Param...> {
protected:
    virtual engine::Task<bool> IsAttemptAvailable(int attempt, engine::CancelToken token) = 0;
    virtual engine::Task<ResultCode> OnAttempt(int attempt, Param... param, engine::CancelToken token) = 0;

private:
    engine::Task<ResultCode> OnExecute(Param... param, engine::CancelToken token) final {
        auto attempt = [&](int number) { return OnAttempt(number, param..., token); };
        auto isAvailable = [&](int number) { return IsAttemptAvailable(number, token); };
        co_return co_await RunAttempts(attempt, isAvailable);
    }
};

template <class TContext, class... Param>
class AsyncContextCommandWithRetries : public AsyncContextCommand<TContext, Param...> {
protected:
    virtual engine::Task<bool> IsAttemptAvailable(int attempt, TContext context, engine::CancelToken token) = 0;
    virtual engine::Task<ResultCode> OnAttempt(int attempt, TContext context, Param... param,
                                               engine::CancelToken token) = 0;

private:
    engine::Task<ResultCode> OnExecute(TContext context, Param... param, engine::CancelToken token) final {
        auto attempt = [&](int number) { return OnAttempt(number, context, param..., token); };
        auto isAvailable = [&](int number) { return IsAttemptAvailable(number, context, token); };
        co_return co_await RunAttempts(attempt, isAvailable);
    }
};

}  // namespace game::support
