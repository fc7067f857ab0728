#pragma once

#include "support/commands/command.h"
#include "support/common/object_disposed_exception.h"

namespace game::support {

// A command that may wait. Its token is cancelled with the caller's, and when the command is disposed.
template <class... Args>
class AsyncCommand : public Command<Args...> {
protected:
    virtual engine::Task<ResultCode> OnExecute(Args... args, engine::CancelToken token) = 0;
    // Overrides must call this, too.
    void OnDispose() override { _tokenSource.Cancel(); }

private:
    engine::Task<ResultCode> ExecuteAsync(Args... args, engine::CancelToken token) final {
        if (_tokenSource.IsCancelled()) throw ObjectDisposedException("the command");
        engine::CancelSource linked{_tokenSource.Token(), token};
        co_return co_await OnExecute(args..., linked.Token());
    }

    engine::CancelSource _tokenSource;
};

template <class TContext, class... Param>
using AsyncContextCommand = AsyncCommand<TContext, Param...>;

}  // namespace game::support
