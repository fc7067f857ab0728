/*
 * Starts and ends bound live ops and offers together with the live op that lists them. The two
 * event callbacks look up its config in the calendar, pass each bound id to both handlers, which
 * ignore each other's ids, and then run the triggers for bound live ops. Nothing happens before
 * Initialize has subscribed.
 */
#include "liveops/framework/bindings/live_opses_bind_service.h"

#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/bindings/binding_handlers.h"
#include "liveops/framework/machine/live_ops_calendar.h"
#include "liveops/framework/triggers/activateable_type_tag.h"
#include "liveops/framework/triggers/triggers_processor.h"
#include "save/config/liveops/live_ops_configs.h"

namespace game {

// Call it once: a second call would add a second pair of subscriptions, and each bound id would be
// handled twice.
void LiveOpsesBindService::Initialize() {
    _events.Get<LiveOpsActivatedEvent>()
        .Subscribe([this](const std::string& id) { OnLiveOpsActivation(id); })
        .AddTo(_subscriptions);
    _events.Get<LiveOpsDeactivatedEvent>()
        .Subscribe([this](const std::string& id) { OnLiveOpsDeactivation(id); })
        .AddTo(_subscriptions);
}

void LiveOpsesBindService::OnLiveOpsActivation(const std::string& id) {
    const LiveOpsConfig* config = _calendar.Find(id);
    if (!config || config->BindedActivatables.empty()) return;
    for (const std::string& bound : config->BindedActivatables) {
        _events.Trigger<BindedActivatableTriggeredEvent>(bound);
        _liveOpses.ActivateBindedLiveOpses(bound);
        _offers.ActivateBindedOffers(bound);
    }
    // Runs once after the loop, so that the triggers are checked with all bound ids already
    // handled.
    _triggers.ProcessTriggers(ActivateableTypeTag::kBindedLiveOps);
}

void LiveOpsesBindService::OnLiveOpsDeactivation(const std::string& id) {
    const LiveOpsConfig* config = _calendar.Find(id);
    if (!config || config->BindedActivatables.empty()) return;
    for (const std::string& bound : config->BindedActivatables) {
        _liveOpses.CompleteBindedLiveOpses(bound);
        _offers.CompleteBindedOffers(bound);
    }
    _triggers.ProcessTriggers(ActivateableTypeTag::kBindedLiveOps);
}

}  // namespace game
