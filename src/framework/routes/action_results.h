#pragma once

#include <exception>

#include "framework/routes/i_action_result.h"

namespace game {

// Nothing is left to do.
ActionResult OkAction();
// The run fails with this.
ActionResult ExceptionAction(std::exception_ptr exception);
// Runs another route, whole, before this one ends.
ActionResult RouteAction(AppPath route);
// The run waits for the task, and fails when it fails.
ActionResult TaskAction(engine::Task<> innerTask);

}  // namespace game
