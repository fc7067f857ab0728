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

// Tests and tools bind this so that no trigger is built, and no event or offer begins.
struct EventsSwitchedOff {};

// Creates new triggers for each level that is loaded. Between two levels there are none.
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
