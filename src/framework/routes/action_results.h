#pragma once

#include <exception>

#include "framework/routes/i_action_result.h"

namespace game {

// The action is finished.
ActionResult OkAction();
// The run fails with this exception.
ActionResult ExceptionAction(std::exception_ptr exception);
// Runs another route to its end before this one ends.
ActionResult RouteAction(AppPath route);
// The run waits for the task, and fails when it fails.
ActionResult TaskAction(engine::Task<> innerTask);

}  // namespace game
