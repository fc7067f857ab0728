/*
 * Counts the days between a date and the fixed time origin.
 */
#include "simulation/time/i_time_service.h"

#include "save/constants.h"

namespace game {

int ITimeService::DaySinceOrigin(engine::DateTime date) { return (date - Constants::kTimeOrigin).Days(); }

}  // namespace game
