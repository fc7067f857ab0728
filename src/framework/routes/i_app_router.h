#pragma once

#include <functional>
#include <string_view>

#include "framework/routes/i_action_result.h"

namespace game {

// Reaches the actions of controllers by route. A run starts at once and is never queued; whatever fails on the way is
// logged and fails its task.
class IAppRouter {
public:
    virtual ~IAppRouter() = default;

    virtual engine::Task<> Run(AppPath path) = 0;
    // A result without a route, and without the route's log lines.
    virtual engine::Task<> Run(ActionResult result) = 0;
    virtual engine::Task<> Run(std::function<ActionResult()> makeResult) = 0;

    // Throws at once for a text that is no route.
    engine::Task<> Run(std::string_view route) { return Run(AppPath(route)); }
};

}  // namespace game
