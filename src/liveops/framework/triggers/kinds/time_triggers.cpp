/*
 * Compares the clock and the saved visit counters with limits that were parsed once, in the
 * constructors.
 */
#include "liveops/framework/triggers/kinds/time_triggers.h"

#include "liveops/framework/machine/activateable_utils.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

DateTrigger::DateTrigger(const TriggerSetup& setup, ITimeService& time)
    : BaseTrigger(setup),
      _time(time),
      _moment(ActivateableUtils::ParseTriggerTime(setup.Parameter).value_or(DateTime::Least())) {}

bool DateTrigger::Holds() const { return _time.Current() >= _moment; }

// Completed() comes first so that leaving the range doesn't undo the result: with "1,3", a trigger
// completed on day 2 still holds on day 7.
bool SpecificDayEntranceTrigger::Holds() const { return Completed() || _days.Contains(_visits.Data->PlayDay); }

bool SpecificEntranceCountPerDayTrigger::Holds() const {
    return Completed() || _launches.Contains(_visits.Data->LaunchesToday);
}

}  // namespace game
