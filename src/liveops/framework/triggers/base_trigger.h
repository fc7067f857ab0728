#pragma once

#include <string>

#include "framework/disposables/disposable_collection.h"
#include "framework/events/i_event_router.h"

namespace game {

class TriggersProcessor;

// What the builder passes to every kind of trigger, before the services that it needs.
struct TriggerSetup {
    std::string_view Id;  // of the live op or offer
    std::string_view Tag;
    std::string_view Parameter;
    TriggersProcessor& Processor;
    IEventRouter& Events;
};

// One condition of a live op or an offer. A kind of trigger reads its parameter in the constructor, subscribes in Init
// to the events after which it must be checked again, and has a line in triggers_builder_service.cpp.
class BaseTrigger {
public:
    explicit BaseTrigger(const TriggerSetup& setup)
        : Id(setup.Id), OfferTag(setup.Tag), _events(setup.Events), _processor(setup.Processor) {}
    virtual ~BaseTrigger() = default;

    const std::string Id;
    const std::string_view OfferTag;

    virtual void Init() {}
    void Release() { _subscriptions.Dispose(); }
    // Checks the condition. "tag" is the tag of the trigger that has started this check.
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

// Holds only while its own event is being handled, that is, in a check with its own tag.
class GatedTrigger : public BaseTrigger {
public:
    using BaseTrigger::BaseTrigger;
    bool IsTriggerPassed(std::string_view tag) final { return tag == OfferTag && BaseTrigger::IsTriggerPassed(tag); }
};

}  // namespace game
