#pragma once

#include <deque>
#include <memory>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <utility>

#include "engine/container/injected.h"
#include "engine/container/lifecycle.h"
#include "engine/scene/ref.h"
#include "framework/routes/describe_action.h"

namespace game {

class AppRouter;

// An action that BindRoute has bound for a controller.
struct BoundRoute {
    std::string_view Controller;
    ActionMethodDescription Action;
};

// Answers routes for as long as it exists. It uses the actions of BindRoute (AddActions) or methods of its own
// (AddAction).
class BaseController : public engine::IDisposable, public engine::Tracked {
public:
    BaseController(const BaseController&) = delete;
    ~BaseController() override;
    // Unregisters from the router.
    void Dispose() override;

    // "Entity"
    const std::string& Name() const { return _name; }
    // "EntityController"
    const std::string& ClassName() const { return _className; }
    const std::deque<ActionMethodDescription>& Actions() const { return _actions; }

    // The context of the route that last started one of its actions. When that action has succeeded, the context before
    // it returns.
    std::shared_ptr<const ActionContext> Context;

protected:
    BaseController(AppRouter& router, const std::type_info& controllerClass);

    // The method takes the route's parameters by value, and answers with nothing, a task, an ActionResult or a task of
    // one. For an overloaded name write AddAction<ItsController, engine::Task<>>(…): the route picks the overload.
    template <class Controller, class Result, class... Parameters>
    void AddAction(const ActionRoute<Parameters...>& route,
                   Result (Controller::*method)(std::type_identity_t<Parameters>...)) {
        auto self = [this]() -> Controller& { return *static_cast<Controller*>(this); };
        AddDescription(route.Controller, DescribeAction(route, self, method));
    }
    // Adds all bound routes that lead to this controller.
    void AddActions(const engine::All<BoundRoute>& routes);

    static ActionResult Ok() { return OkAction(); }
    static ActionResult Error(std::exception_ptr failure) { return ExceptionAction(std::move(failure)); }
    static ActionResult GoToPath(AppPath path) { return RouteAction(std::move(path)); }
    static ActionResult GoToPage(std::string_view controller, std::string_view action) {
        return RouteAction(AppPath(controller, action));
    }
    ActionResult GoToAction(std::string_view action) const { return GoToPage(_name, action); }

private:
    void AddDescription(std::string_view controller, ActionMethodDescription action);

    engine::Ref<AppRouter> _appRouter;
    std::string _className;
    std::string _name;
    std::deque<ActionMethodDescription> _actions;
};

}  // namespace game
