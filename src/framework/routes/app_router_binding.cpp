/*
 * Ties an event of a view object to a route. Connect creates an end point for each argument that
 * comes from the view model, then subscribes to the event; each firing starts Sync, which builds
 * the path from the values of that moment and runs it through the router. parameters, values and
 * isVm are parallel lists, so Check and Connect both refuse uneven lengths before they index them.
 */
#include "framework/routes/app_router_binding.h"

#include "engine/binding/bind.h"
#include "engine/binding/binding_check.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "framework/assets/service_locator.h"
#include "framework/routes/i_app_router.h"

DEFINE_COMPONENT(game::AppRouterBinding)

namespace game {

using namespace engine;

namespace {

ViewMember FindViewEvent(Object& object, const std::string& name) {
    ViewMember event = FindViewMember(object, name);
    if (!event.Member->Listen) throw BindingError(name + " is no event");
    return event;
}

}  // namespace

void AppRouterBinding::Check(BindingCheck& check) const {
    ThrowIfUneven();
    // Called for its exception alone; the event that it finds isn't used here.
    FindViewEvent(Owner(), viewEventName);
    for (size_t i = 0; i < values.size(); ++i) {
        if (isVm[i]) check.Readable(BindingPath(values[i]));
    }
}

void AppRouterBinding::Connect() {
    ThrowIfUneven();
    ViewMember event = FindViewEvent(Owner(), viewEventName);
    for (size_t i = 0; i < values.size(); ++i) {
        if (isVm[i]) _viewModelEndPoints.emplace_back(Owner(), BindingPath(values[i]));
    }
    _eventWatcher = std::make_unique<Tracked>();
    // Nobody awaits this run, so Sync has to log failures itself.
    event.Member->Listen(*event.Owner, *_eventWatcher, [this](const BoundValue&) { Sync().Forget(); });
}

void AppRouterBinding::Disconnect() {
    // The subscription ends before the end points go, since an event that fired in between would
    // make CurrentPath read from an empty list.
    _eventWatcher = nullptr;
    _viewModelEndPoints.clear();
}

void AppRouterBinding::ThrowIfUneven() const {
    if (values.size() != parameters.size() || isVm.size() != parameters.size()) {
        throw BindingError("parameters, values and isVm need one item each for every argument");
    }
}

AppPath AppRouterBinding::CurrentPath() const {
    AppPath path(controller, target);
    // Counts the view model arguments alone, since the others have no end point. With isVm true,
    // false, true, arguments 0 and 2 read end points 0 and 1.
    size_t endPoint = 0;
    for (size_t i = 0; i < parameters.size(); ++i) {
        path.Set(parameters[i],
                 isVm.at(i) ? _viewModelEndPoints.at(endPoint++).Read().As<std::string>() : values.at(i));
    }
    return path;
}

Task<> AppRouterBinding::Sync() {
    // The name is copied, since the action may close the window that contains this component.
    std::string name = Owner().Name;
    try {
        auto* router = TryToResolve<IAppRouter>();
        if (!router) throw std::logic_error("no loaded scene knows the app router");
        Task<> run = router->Run(CurrentPath());
        co_await run;
    } catch (const TaskCancelled&) {
        throw;
    } catch (...) {
        LogException(std::current_exception());
        LogError(Format("AppRouter Binding error on '{0}': {1}", name, DescribeException(std::current_exception())),
                 name);
    }
}

}  // namespace game
