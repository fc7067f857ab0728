#pragma once

#include "engine/container/injected.h"
#include "startup/base_init_service.h"

namespace game {

class IConfigManager;
class LiveOpsCalendar;
class LiveOpsDataProvider;
class OffersDataProvider;
class TriggersBuilderService;
class TriggersProcessor;

// Where one is bound, no trigger is built: no event and no offer begins. For tests and tools.
struct EventsSwitchedOff {};

// Gives every level a fresh set of triggers; on the way between two levels there are none.
class ActivatableTriggerInitializer final : public BaseInitService {
public:
    ActivatableTriggerInitializer(ApplicationEntry& entry, TriggersBuilderService& builder,
                                  TriggersProcessor& processor, LiveOpsCalendar& calendar, IConfigManager& configs,
                                  LiveOpsDataProvider& liveOpses, OffersDataProvider& offers,
                                  engine::Optional<EventsSwitchedOff> switchedOff)
        : BaseInitService(entry),
          _builder(builder),
          _processor(processor),
          _calendar(calendar),
          _configs(configs),
          _liveOpses(liveOpses),
          _offers(offers),
          _isSwitchedOff(switchedOff) {}

    engine::Task<> Init() override;
    engine::Task<> Release() override;

private:
    TriggersBuilderService& _builder;
    TriggersProcessor& _processor;
    const LiveOpsCalendar& _calendar;
    const IConfigManager& _configs;
    LiveOpsDataProvider& _liveOpses;
    OffersDataProvider& _offers;
    const bool _isSwitchedOff;
};

}  // namespace game
