#pragma once

#include "engine/time/date_time.h"
#include "liveops/framework/triggers/base_trigger.h"
#include "liveops/framework/triggers/kinds/trigger_parameters.h"

// The clock and the player's visits. These triggers subscribe to no event: they are checked at start-up.
namespace game {

class AnalyticsDataProvider;
class ITimeService;

// Holds from a moment on. If the moment can't be read, it always holds.
class DateTrigger : public BaseTrigger {
public:
    DateTrigger(const TriggerSetup& setup, ITimeService& time);

private:
    bool Holds() const override;

    const ITimeService& _time;
    const engine::DateTime _moment;
};

// The same condition. The schedule also counts its cycles from this moment.
class StartTimeTrigger final : public DateTrigger {
public:
    using DateTrigger::DateTrigger;
};

// Holds on these days of play, counted from the first. Once it has held, it stays so.
class SpecificDayEntranceTrigger final : public BaseTrigger {
public:
    SpecificDayEntranceTrigger(const TriggerSetup& setup, AnalyticsDataProvider& visits)
        : BaseTrigger(setup), _visits(visits), _days(TriggerRange::Parse(setup.Parameter, TriggerRange::End::Open)) {}

private:
    bool Holds() const override;

    const AnalyticsDataProvider& _visits;
    const TriggerRange _days;
};

// Holds at these launches of the day. Once it has held, it stays so.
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
