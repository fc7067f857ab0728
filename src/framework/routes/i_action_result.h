#pragma once

#include <memory>
#include <optional>

#include "engine/tasks/task.h"
#include "framework/routes/app_path.h"

namespace game {

class IAppRouter;

// One run of the router.
struct ActionContext {
    IAppRouter& Router;
    std::optional<AppPath> Route;  // none when a result is run directly
};

// Something that the router must do after an action (action_results.h).
class IActionResult {
public:
    virtual ~IActionResult() = default;
    // The result and the context live until the task has ended.
    virtual engine::Task<> ExecuteAsync(const ActionContext& context) = 0;
};

using ActionResult = std::shared_ptr<IActionResult>;

}  // namespace game
