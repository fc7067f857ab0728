/*
 * Makes the results that an action can hand back. Each wraps a callable in an IActionResult, and
 * the callable doesn't run until the router calls ExecuteAsync with the context of the run.
 */
#include "framework/routes/action_results.h"

#include <utility>

#include "framework/routes/i_app_router.h"

namespace game {

using namespace engine;

namespace {

template <class Execute>
ActionResult ResultThat(Execute execute) {
    struct Result final : IActionResult {
        explicit Result(Execute execute) : Run(std::move(execute)) {}
        Task<> ExecuteAsync(const ActionContext& context) override { return Run(context); }
        Execute Run;
    };
    return std::make_shared<Result>(std::move(execute));
}

}  // namespace

ActionResult OkAction() {
    // One shared instance serves every call, since the callable holds no state.
    static const ActionResult ok = ResultThat([](const ActionContext&) { return DoneTask(); });
    return ok;
}

ActionResult ExceptionAction(std::exception_ptr exception) {
    return ResultThat([exception](const ActionContext&) {
        // The exception is delivered through the returned task instead of being thrown out of
        // ExecuteAsync.
        TaskSource<> failed;
        failed.TryFail(exception);
        return failed.Task();
    });
}

ActionResult RouteAction(AppPath route) {
    return ResultThat([route = std::move(route)](const ActionContext& context) { return context.Router.Run(route); });
}

// The task exists before the result does, so executing the result hands over that same task and
// starts nothing new.
ActionResult TaskAction(Task<> innerTask) {
    return ResultThat([innerTask = std::move(innerTask)](const ActionContext&) { return innerTask; });
}

}  // namespace game
