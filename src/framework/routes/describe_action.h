/*
 * Turns a typed method into an action that can be called with nothing but a path. DescribeAction
 * records the name and type of each parameter for matching, and builds a function that parses the
 * arguments, calls the method on its owner and passes the answer through AsResult, so that each
 * kind of answer ends as a task of an ActionResult.
 */
#pragma once

#include <tuple>
#include <type_traits>
#include <utility>

#include "framework/routes/action_description.h"
#include "framework/routes/action_results.h"
#include "framework/routes/action_route.h"

namespace game {
namespace action_detail {

// Object references count as nullable because ActionRoute leaves them out of the path, and a match
// must not demand them.
template <class T>
ActionMethodArg Describe(std::string_view name) {
    if constexpr (kIsNullable<T>) {
        return {name, &typeid(typename T::value_type), true};
    } else {
        return {name, &typeid(T), kIsObjectRef<T>};
    }
}

// A parameter missing from the path becomes T(), such as an empty optional. IsMatch has already
// turned away paths that lack a required one.
template <class T>
T ReadArgument(const AppPath& path, std::string_view name) {
    const AppPath::Argument* argument = path.Find(name);
    return argument ? ParseRouteValue<T>(argument->Value) : T();
}

engine::Task<ActionResult> AsResult(ActionResult result);
inline engine::Task<ActionResult> AsResult(engine::Task<ActionResult> task) { return task; }
// Waits for the task and drops its value. For Task<ActionResult> the plain function above is
// preferred, so that result is kept.
template <class T>
engine::Task<ActionResult> AsResult(engine::Task<T> task) {
    co_await task;
    co_return OkAction();
}

}  // namespace action_detail

// Creates the action for a route. It calls a method of the object that `owner()` returns at the time of the call.
template <class Owner, class Class, class Result, class... Parameters>
ActionMethodDescription DescribeAction(const ActionRoute<Parameters...>& route, Owner owner,
                                       Result (Class::*method)(std::type_identity_t<Parameters>...)) {
    using namespace action_detail;
    return [&]<size_t... Index>(std::index_sequence<Index...>) {
        // The copied route holds string views, so the text of its names must outlive the action.
        auto invoke = [owner, method, route]([[maybe_unused]] const AppPath& path) {
            // The braces are needed: they evaluate the arguments from left to right.
            [[maybe_unused]] std::tuple<Parameters...> arguments{ReadArgument<Parameters>(path, route.Names[Index])...};
            if constexpr (std::is_void_v<Result>) {
                (owner().*method)(std::move(std::get<Index>(arguments))...);
                return AsResult(OkAction());
            } else {
                return AsResult((owner().*method)(std::move(std::get<Index>(arguments))...));
            }
        };
        return ActionMethodDescription{route.Action, {Describe<Parameters>(route.Names[Index])...}, invoke};
    }(std::index_sequence_for<Parameters...>());
}

}  // namespace game
