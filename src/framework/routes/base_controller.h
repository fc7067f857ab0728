#pragma once

#include <deque>
#include <memory>
#include <string>
#include <tuple>
#include <type_traits>
#include <typeinfo>
#include <utility>

#include "engine/container/lifecycle.h"
#include "engine/scene/ref.h"
#include "framework/routes/action_description.h"
#include "framework/routes/action_results.h"
#include "framework/routes/action_route.h"

namespace game {

class AppRouter;

// Answers routes from its construction to its end.
//
//     EntityController::EntityController(AppRouter& router, …) : BaseController(router, typeid(EntityController)) {
//         AddAction(kPerformMerge, &EntityController::PerformMerge);
//     }
class BaseController : public engine::IDisposable, public engine::Tracked {
public:
    BaseController(const BaseController&) = delete;
    ~BaseController() override;
    // Leaves the router.
    void Dispose() override;

    // "Entity"
    const std::string& Name() const { return _name; }
    // "EntityController"
    const std::string& ClassName() const { return _className; }
    const std::deque<ActionMethodDescription>& Actions() const { return _actions; }

    // Of the route that last started one of its actions; the earlier one comes back when that action succeeds.
    std::shared_ptr<const ActionContext> Context;

protected:
    BaseController(AppRouter& router, const std::type_info& controllerClass);

    // The method takes the route's parameters by value, and answers with nothing, a task, an ActionResult or a task of
    // one. For an overloaded name write AddAction<EntityController, engine::Task<>>(…): the route picks the overload.
    template <class Controller, class Result, class... Parameters>
    void AddAction(const ActionRoute<Parameters...>& route,
                   Result (Controller::*method)(std::type_identity_t<Parameters>...)) {
        [&]<size_t... Index>(std::index_sequence<Index...>) {
            auto invoke = [self = static_cast<Controller*>(this), method, route]([[maybe_unused]] const AppPath& path) {
                // Braces read the arguments from left to right.
                [[maybe_unused]] std::tuple<Parameters...> arguments{
                    ReadArgument<Parameters>(path, route.Names[Index])...};
                if constexpr (std::is_void_v<Result>) {
                    (self->*method)(std::move(std::get<Index>(arguments))...);
                    return AsResult(OkAction());
                } else {
                    return AsResult((self->*method)(std::move(std::get<Index>(arguments))...));
                }
            };
            AddDescription(route.Controller, {route.Action, {Describe<Parameters>(route.Names[Index])...}, invoke});
        }
        (std::index_sequence_for<Parameters...>());
    }

    static ActionResult Ok() { return OkAction(); }
    static ActionResult Error(std::exception_ptr failure) { return ExceptionAction(std::move(failure)); }
    static ActionResult GoToPath(AppPath path) { return RouteAction(std::move(path)); }
    static ActionResult GoToPage(std::string_view controller, std::string_view action) {
        return RouteAction(AppPath(controller, action));
    }
    ActionResult GoToAction(std::string_view action) const { return GoToPage(_name, action); }

private:
    void AddDescription(std::string_view controller, ActionMethodDescription action);

    template <class T>
    static ActionMethodArg Describe(std::string_view name) {
        if constexpr (kIsNullable<T>) {
            return {name, &typeid(typename T::value_type), true};
        } else {
            return {name, &typeid(T), false};
        }
    }
    template <class T>
    static T ReadArgument(const AppPath& path, std::string_view name) {
        const AppPath::Argument* argument = path.Find(name);
        return argument ? ParseRouteValue<T>(argument->Value) : T();
    }

    static engine::Task<ActionResult> AsResult(ActionResult result);
    static engine::Task<ActionResult> AsResult(engine::Task<ActionResult> task) { return task; }
    template <class T>
    static engine::Task<ActionResult> AsResult(engine::Task<T> task) {
        co_await task;
        co_return OkAction();
    }

    engine::Ref<AppRouter> _appRouter;
    std::string _className;
    std::string _name;
    std::deque<ActionMethodDescription> _actions;
};

}  // namespace game
