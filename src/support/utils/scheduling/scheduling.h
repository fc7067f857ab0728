/*
 * Turns counts of milliseconds into durations of a steady clock, which changes of the system time
 * don't move, and logs newly scheduled tasks.
 */
#pragma once

#include <algorithm>
#include <chrono>

#include "engine/strings/format.h"
#include "framework/loggers/i_simple_logger.h"
#include "framework/utils/class_name.h"
#include "support/utils/scheduling/i_task_scheduler.h"

// Shared by both schedulers.
namespace game::support::scheduling {

using Clock = std::chrono::steady_clock;

// At most a century, so that the clock doesn't overflow.
inline Clock::duration Delay(int64_t milliseconds) {
    // A negative count becomes 0, so a first delay of -5 means due at once.
    return std::chrono::milliseconds(std::clamp<int64_t>(milliseconds, 0, int64_t{100} * 365 * 86'400'000));
}

inline std::string LabelOf(const ITaskScheduler::Action& action) { return FullClassName(action.target_type()); }

// Reads the type from the action's target, so it must be called before the action is moved into a
// task.
inline void LogScheduling(ISimpleLogger* logger, const ITaskScheduler::Action& action, int64_t first, int64_t period) {
    if (!logger) return;
    logger->Debug(
        engine::Format("Scheduling {0} to first in in {1} ms and repeat every {2} ms", LabelOf(action), first, period));
}

}  // namespace game::support::scheduling
