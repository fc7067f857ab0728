/*
 * Runs routes: a path is logged, its controller looked up, the one matching action invoked, and
 * the result of that action executed. CallAction covers the steps up to the result; the overloads
 * that start from a result share just the execution. _routes holds plain pointers, so a controller
 * must unregister before it is destroyed. Failures are logged and rethrown to whoever awaits the
 * task, while cancellation passes through without a log line.
 */
#include "framework/routes/app_router.h"

#include <stdexcept>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/routes/base_controller.h"

namespace game {

using namespace engine;

namespace {

// Throws for no match and for several, rather than picking the first. With Move(int x) and
// Move(int x,int? y), the arguments "x=1" fit both, so the path is refused and both signatures are
// listed.
const ActionMethodDescription& OnlyMatch(const BaseController& controller, const AppPath& path) {
    const ActionMethodDescription* match = nullptr;
    std::vector<std::string> rivals;
    for (const ActionMethodDescription& action : controller.Actions()) {
        if (!action.IsMatch(path)) continue;
        if (match) {
            rivals.push_back(action.ToText());
        } else {
            match = &action;
        }
    }
    if (!match) {
        throw std::invalid_argument(
            Format("Can not find any action='{0}' on {1}", path.Action, controller.ClassName()));
    }
    if (!rivals.empty()) {
        throw std::invalid_argument(Format("Can not find action='{0}' on {1}, valid methods are:\n{2}\n{3}",
                                           path.Action, controller.ClassName(), match->ToText(), Join(rivals, "\n")));
    }
    return *match;
}

Task<> ExecuteResult(const ActionResult& result, const ActionContext& context) {
    if (!result) throw std::logic_error("the action gave no result: return Ok() where nothing is left to do");
    return result->ExecuteAsync(context);
}

// Uses one allocation, since every tap on the board logs two such lines.
std::string RouteLogLine(std::string_view before, std::string_view route, std::string_view after) {
    std::string line;
    line.reserve(before.size() + route.size() + after.size());
    line.append(before).append(route).append(after);
    return line;
}

}  // namespace

Task<> AppRouter::Run(AppPath path) {
    // Written out before the path is moved into the context, since the closing log lines still
    // need the text.
    std::string route = path.ToText();
    LogInfo(RouteLogLine("Route to ", route, ""));
    try {
        // Shared, because the controller stores the context as well, while the result still uses
        // it during its execution.
        auto context = std::make_shared<const ActionContext>(*this, std::move(path));
        ActionResult result = co_await CallAction(context);
        co_await ExecuteResult(result, *context);
        LogInfo(RouteLogLine("Routed to ", route, " SUCCESS"));
    } catch (const TaskCancelled&) {
        throw;
    } catch (...) {
        LogException(std::current_exception());
        LogWarning(RouteLogLine("Routed to ", route, " FAILED"));
        throw;
    }
}

Task<> AppRouter::Run(ActionResult result) {
    // Wraps the finished result in a factory, so that both overloads report errors in the same
    // way.
    return Run([result = std::move(result)] { return result; });
}

Task<> AppRouter::Run(std::function<ActionResult()> makeResult) {
    try {
        // This context has no route. It lives in the coroutine's frame, so it lasts until the
        // awaited result has ended.
        ActionContext context{*this, std::nullopt};
        // The factory is called inside the try, so its own exceptions are logged too.
        ActionResult result = makeResult();
        co_await ExecuteResult(result, context);
    } catch (const TaskCancelled&) {
        throw;
    } catch (...) {
        LogException(std::current_exception());
        throw;
    }
}

Task<ActionResult> AppRouter::CallAction(std::shared_ptr<const ActionContext> context) {
    const AppPath& path = *context->Route;
    BaseController** registered = _routes.Find(path.Controller);
    if (!registered) throw std::invalid_argument(path.Controller + "  is not registered");
    // Held as a Ref because the controller may be destroyed during the action, for instance when
    // its scene goes. The check after the await then skips the restore.
    Ref<BaseController> controller = *registered;
    const ActionMethodDescription& action = OnlyMatch(*controller, path);

    // Set before the call, so that the action can read its own context from the controller.
    std::shared_ptr<const ActionContext> earlier = std::exchange(controller->Context, context);
    ActionResult result = co_await action.Invoke(path);
    // If an action awaits another route to the same controller, the inner run puts the outer
    // context back here. An exception from the action skips this line.
    if (controller) controller->Context = std::move(earlier);
    co_return result;
}

void AppRouter::RegisterController(BaseController& controller) {
    if (!_routes.TryAdd(controller.Name(), &controller)) {
        throw std::invalid_argument(Format("a controller named \"{0}\" is registered already", controller.Name()));
    }
}

void AppRouter::UnregisterController(const BaseController& controller) { _routes.Remove(controller.Name()); }

std::vector<std::string> AppRouter::FindAllRoutes() const {
    std::vector<std::string> routes;
    for (const auto& [name, controller] : _routes) {
        for (const auto& action : controller->Actions())
            routes.push_back(Format("{0}/{1}", controller->ClassName(), action));
    }
    return routes;
}

}  // namespace game
