/*
 * Finds the first active generator offer in the saved list whose config runs on the given kind of
 * map.
 */
#include "economy/energy_shop/generator_offer.h"

#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"

namespace game {

const OfferEnergyGeneratorConfig* FindGeneratorOffer(const OffersDataProvider& offers, const IConfigManager& configs,
                                                     MapLevelType level) {
    if (!offers.Data) return nullptr;
    for (const auto& offer : offers.Data->ActiveOffers) {
        if (offer->Status != OfferStatus::Active || !dynamic_cast<const OfferEnergyGeneratorData*>(offer.get()))
            continue;
        const auto* config = configs.Get<OfferEnergyGeneratorConfig>(offer->ID);
        // An offer whose config is missing or belongs to another map is passed over, and the
        // search goes on.
        if (config && config->RunsOn(level)) return config;
    }
    return nullptr;
}

}  // namespace game
