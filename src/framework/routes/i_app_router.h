#pragma once

#include <functional>
#include <string_view>

#include "framework/routes/i_action_result.h"

namespace game {

// Calls the actions of controllers by route. A run starts at once and is never queued. An exception is logged and fails
// the task.
class IAppRouter {
public:
    virtual ~IAppRouter() = default;

    virtual engine::Task<> Run(AppPath path) = 0;
    // Runs a result without a route, and without the log lines of a route.
    virtual engine::Task<> Run(ActionResult result) = 0;
    virtual engine::Task<> Run(std::function<ActionResult()> makeResult) = 0;

    // Throws for a text that isn't a route.
    engine::Task<> Run(std::string_view route) { return Run(AppPath(route)); }
};

}  // namespace game
