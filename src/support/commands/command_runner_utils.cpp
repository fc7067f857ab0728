#include "support/commands/command_runner_utils.h"

namespace game::support {

using namespace engine;

Task<Output> CommandRunnerUtils::ExecuteAsync(std::function<Task<ResultCode>()> execute,
                                              std::function<void(const std::exception_ptr&)> logException) {
    Output output;
    try {
        output.Result = co_await execute();
    } catch (const TaskCancelled&) {
        output.Status = Status::Canceled;
    } catch (...) {
        output = {Status::Aborted, 0, std::current_exception()};
        logException(output.Exception);
    }
    co_return output;
}

}  // namespace game::support
