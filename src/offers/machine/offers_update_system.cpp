/*
 * Checks the saved offers on each update and starts one default pass if an Active or Cooldown
 * record has expired. A record that expires exactly now waits for a later update.
 */
#include "offers/machine/offers_update_system.h"

#include <algorithm>

#include "offers/i_offers_service.h"
#include "save/sections/offers_data.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

void OffersUpdateSystem::DoUpdate(float) {
    auto isOver = [now = _time.Current()](const auto& record) {
        return (record->Status == OfferStatus::Active || record->Status == OfferStatus::Cooldown) &&
               record->ExpirationDate < now;
    };
    if (std::ranges::any_of(_section.Data->ActiveOffers, isOver)) _offers.ProcessOffers(OfferProcessMode::Default);
}

}  // namespace game
