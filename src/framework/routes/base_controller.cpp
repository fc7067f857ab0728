/*
 * Keeps a controller registered from its construction to its disposal and collects the actions
 * that it answers. Both ways of adding actions compare the route's controller with _name:
 * AddDescription throws on a mismatch, while AddActions skips routes meant for others.
 */
#include "framework/routes/base_controller.h"

#include <stdexcept>

#include "framework/routes/app_router.h"
#include "framework/routes/path_builder.h"

namespace game {

using namespace engine;

BaseController::BaseController(AppRouter& router, const std::type_info& controllerClass)
    : _appRouter(router), _className(ShortClassName(controllerClass)), _name(RouteNameOf(controllerClass)) {
    // If this throws for a taken name, the destructor doesn't run, so the first controller's entry
    // stays.
    router.RegisterController(*this);
}

BaseController::~BaseController() { BaseController::Dispose(); }

void BaseController::Dispose() {
    if (_appRouter) _appRouter->UnregisterController(*this);
    // Cleared so that the destructor can call Dispose again after an explicit call.
    _appRouter = nullptr;
}

void BaseController::AddDescription(std::string_view controller, ActionMethodDescription action) {
    if (controller != _name) {
        throw std::logic_error(Format("the route {0}/{1} doesn't lead to {2}", controller, action.Name, _className));
    }
    _actions.push_back(std::move(action));
}

void BaseController::AddActions(const All<BoundRoute>& routes) {
    for (const BoundRoute& route : routes) {
        if (route.Controller == _name) _actions.push_back(route.Action);
    }
}

Task<ActionResult> action_detail::AsResult(ActionResult result) { co_return result; }

}  // namespace game
