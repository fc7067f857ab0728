/*
 * Starts the offers: the first Init restores the saved ones, runs a pass and triggers, and
 * prepares the windows, while later calls run just the start-time triggers and a map-change pass.
 */
#include "offers/machine/offers_initializer.h"

#include <string_view>

#include "liveops/framework/triggers/activateable_type_tag.h"
#include "liveops/framework/triggers/triggers_processor.h"
#include "offers/i_offer_windows.h"
#include "offers/i_offers_service.h"
#include "offers/machine/offers_service.h"

namespace game {

using namespace engine;

Task<> OffersInitializer::Init() {
    if (IsInitialized()) {
        _triggers.ProcessTriggers(ActivateableTypeTag::kStartTime);
        _offers.ProcessOffers(OfferProcessMode::MapChange);
        co_return;
    }
    // Must come before the pass, because it creates the processors for the saved records.
    _offers.Initialize();
    _offers.ProcessOffers(OfferProcessMode::Restart);
    for (std::string_view tag : ActivateableTypeTag::kProcessedAtStart) _triggers.ProcessTriggers(tag);
    _windows.Initialize();
    MarkInitialized();
}

}  // namespace game
