#pragma once

#include <string>

#include "framework/disposables/disposable_collection.h"
#include "framework/events/i_event_router.h"

namespace game {

class TriggersProcessor;

// What the builder hands every kind of trigger, before the services that it asks for.
struct TriggerSetup {
    std::string_view Id;  // of the live op or offer
    std::string_view Tag;
    std::string_view Parameter;
    TriggersProcessor& Processor;
    IEventRouter& Events;
};

// One condition of a live op or an offer. A kind reads its parameter in the constructor, says in Init on which events
// it wants to be asked again, and has its line in triggers_builder_service.cpp.
class BaseTrigger {
public:
    explicit BaseTrigger(const TriggerSetup& setup)
        : Id(setup.Id), OfferTag(setup.Tag), _events(setup.Events), _processor(setup.Processor) {}
    virtual ~BaseTrigger() = default;

    const std::string Id;
    const std::string_view OfferTag;

    virtual void Init() {}
    void Release() { _subscriptions.Dispose(); }
    // In a pass that was started by that tag.
    virtual bool IsTriggerPassed(std::string_view tag);
    // The last answer.
    bool Completed() const { return _completed; }
    std::string CollectTriggerInfo() const;

protected:
    virtual bool Holds() const = 0;

    void ProcessTriggers();
    template <class... Events>
    void ProcessOn() {
        (_events.Get<Events>().Subscribe([this] { ProcessTriggers(); }).AddTo(_subscriptions), ...);
    }

    IEventRouter& _events;
    DisposableCollection _subscriptions;

private:
    TriggersProcessor& _processor;
    bool _completed = false;
};

// Passes only in a pass of its own tag: at the moment of its event.
class GatedTrigger : public BaseTrigger {
public:
    using BaseTrigger::BaseTrigger;
    bool IsTriggerPassed(std::string_view tag) final { return tag == OfferTag && BaseTrigger::IsTriggerPassed(tag); }
};

}  // namespace game
