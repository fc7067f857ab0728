/*
 * Builds one text with the ids of running live ops and offers, followed by the short info of other
 * providers that are running.
 */
#include "services/analytics/game/live_events_helper.h"

#include "save/sections/live_ops_data.h"
#include "save/sections/offers_data.h"

namespace game {

std::string LiveEventsHelper::GetLaunchedLiveEvents() const {
    std::string events;
    // Without live ops data the result is empty, and offers and other providers aren't asked
    // either.
    if (!_liveOps.Data) return events;
    auto add = [&events](const std::string& id) {
        events += id;
        if (!events.empty()) events += ';';
    };
    for (const auto& liveOp : _liveOps.Data->LiveOpsesData) {
        if (liveOp && liveOp->Status == LiveOpsStatus::Active) add(liveOp->ID);
    }
    // Missing offers data skips only the offers.
    if (_offers.Data) {
        for (const auto& offer : _offers.Data->ActiveOffers) {
            if (offer && offer->Status == OfferStatus::Active) add(offer->ID);
        }
    }
    for (IEventAnalyticsProvider& other : _others) {
        if (std::string info = other.GetShortInfo(); !info.empty()) add(info);
    }
    return events;
}

}  // namespace game
