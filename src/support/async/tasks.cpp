#include "support/async/tasks.h"

namespace game::support::Tasks {

using namespace engine;

Task<> WaitWhile(Condition waiter) { return WaitUntil(std::not_fn(std::move(waiter))); }

Task<> WaitUntil(Condition waiter) { return Until(std::move(waiter)).AsTask(); }

Task<WaitOutcome> WaitWhileOrTimeout(Condition waiter, TimeSpan timeout, CancelToken token) {
    if (token.IsCancelled()) co_return WaitOutcome{false, true};
    for (Timer timer(timeout); timer.IsWorking();) {
        if (token.IsCancelled() || !waiter()) co_return WaitOutcome{false, token.IsCancelled()};
        co_await NextFrame();
    }
    co_return WaitOutcome{true, token.IsCancelled()};
}

Task<WaitOutcome> WaitWhileOrTimeout(Condition waiter, CancelToken token) {
    return WaitWhileOrTimeout(std::move(waiter), TimeSpan::FromSeconds(30), std::move(token));
}

Task<WaitOutcome> WaitUntilOrTimeout(Condition waiter, TimeSpan timeout, CancelToken token) {
    return WaitWhileOrTimeout(std::not_fn(std::move(waiter)), timeout, std::move(token));
}

Task<> WaitOrThrow(Condition waiter, TimeSpan timeout) {
    WaitOutcome outcome = co_await WaitWhileOrTimeout(std::move(waiter), timeout, CancelToken());
    if (outcome.IsTimeout)
        throw TimeoutException(Format("[{0}]: Timeout threshold [{1}] reached", "WaitOrThrow", timeout));
}

}  // namespace game::support::Tasks
