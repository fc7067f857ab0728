/*
 * Keeps a flag that follows the events of one id: the bound launch sets it, and deactivation,
 * completion, cooldown or end clears it. The events only change the flag and don't start a check
 * themselves, so the new value counts from the next check on.
 */
#include "liveops/framework/triggers/kinds/binded_live_ops_trigger.h"

#include "engine/log/log.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/catalogue/offer_events.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/activateable_config.h"

namespace game {

template <class Event>
void BindedLiveOpsTrigger::SetBoundOn(bool isBound) {
    auto follow = [this, isBound](const std::string& id) {
        // The latest event with this trigger's id decides, and those of other ids are ignored.
        if (id == Id) _isBound = isBound;
    };
    _events.Get<Event>().Subscribe(follow).AddTo(_subscriptions);
}

void BindedLiveOpsTrigger::Init() {
    SetBoundOn<BindedActivatableTriggeredEvent>(true);
    SetBoundOn<LiveOpsDeactivatedEvent>(false);
    SetBoundOn<OfferCompleteEvent>(false);
    SetBoundOn<OfferCooldownEvent>(false);
    SetBoundOn<OfferEndedEvent>(false);

    const auto* config = _configs.Get<ActivateableConfig>(Id);
    // Only logs, as the subscriptions are already made. An id without a config is passed over.
    if (config && !config->RepeatingByTrigger)
        engine::LogError("Activatable " + Id + " is Bindable. RepeatByTrigger is expected");
}

}  // namespace game
