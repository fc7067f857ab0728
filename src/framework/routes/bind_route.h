#pragma once

#include "engine/container/container.h"
#include "framework/routes/base_controller.h"

namespace game {

// A feature answers a route of a shared controller with a class of its own, which it binds too:
//
//     container.Bind<HouseActions>();
//     BindRoute(container, entity_routes::kUpgradeHouse, &HouseActions::UpgradeHouse);
//
// The class is made at the first call, so it may depend on anything; bind it as Eager if it also listens to events.
template <class Topic, class Result, class... Parameters>
void BindRoute(engine::Container& container, const ActionRoute<Parameters...>& route,
               Result (Topic::*method)(std::type_identity_t<Parameters>...)) {
    auto topic = [&container]() -> Topic& { return container.Resolve<Topic>(); };
    container.BindInstance(
        std::make_unique<BoundRoute>(BoundRoute{route.Controller, DescribeAction(route, topic, method)}));
}

}  // namespace game
