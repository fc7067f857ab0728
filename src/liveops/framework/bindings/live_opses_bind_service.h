#pragma once

#include <string>

#include "framework/disposables/disposable_collection.h"

namespace game {

class IEventRouter;
class LiveOpsBindingHandler;
class LiveOpsCalendar;
class OffersBindingHandler;
class TriggersProcessor;

// The live ops and offers that a live op lists in BindedActivatables start and end with it.
class LiveOpsesBindService {
public:
    LiveOpsesBindService(IEventRouter& events, LiveOpsCalendar& calendar, TriggersProcessor& triggers,
                         LiveOpsBindingHandler& liveOpses, OffersBindingHandler& offers)
        : _events(events), _calendar(calendar), _triggers(triggers), _liveOpses(liveOpses), _offers(offers) {}

    void Initialize();

private:
    void OnLiveOpsActivation(const std::string& id);
    void OnLiveOpsDeactivation(const std::string& id);

    IEventRouter& _events;
    const LiveOpsCalendar& _calendar;
    TriggersProcessor& _triggers;
    LiveOpsBindingHandler& _liveOpses;
    OffersBindingHandler& _offers;
    DisposableCollection _subscriptions;
};

}  // namespace game
