#pragma once

#include "engine/time/date_time.h"
#include "liveops/framework/triggers/base_trigger.h"
#include "liveops/framework/triggers/kinds/trigger_parameters.h"

// The clock and the player's visits. They hear no event: start-up processes their tags.
namespace game {

class AnalyticsDataProvider;
class ITimeService;

// From a moment on; a moment that can't be read has always passed.
class DateTrigger : public BaseTrigger {
public:
    DateTrigger(const TriggerSetup& setup, ITimeService& time);

private:
    bool Holds() const override;

    const ITimeService& _time;
    const engine::DateTime _moment;
};

// The same condition; the schedule lays its cycles out from this one.
class StartTimeTrigger final : public DateTrigger {
public:
    using DateTrigger::DateTrigger;
};

// The number of the day of play. Once passed, it stays so.
class SpecificDayEntranceTrigger final : public BaseTrigger {
public:
    SpecificDayEntranceTrigger(const TriggerSetup& setup, AnalyticsDataProvider& visits)
        : BaseTrigger(setup), _visits(visits), _days(TriggerRange::Parse(setup.Parameter, TriggerRange::End::Open)) {}

private:
    bool Holds() const override;

    const AnalyticsDataProvider& _visits;
    const TriggerRange _days;
};

// The number of today's launch. Once passed, it stays so.
class SpecificEntranceCountPerDayTrigger final : public BaseTrigger {
public:
    SpecificEntranceCountPerDayTrigger(const TriggerSetup& setup, AnalyticsDataProvider& visits)
        : BaseTrigger(setup), _visits(visits), _launches(TriggerRange::Parse(setup.Parameter)) {}

private:
    bool Holds() const override;

    const AnalyticsDataProvider& _visits;
    const TriggerRange _launches;
};

}  // namespace game
