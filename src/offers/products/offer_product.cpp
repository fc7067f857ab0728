#include "offers/products/offer_product.h"

#include "engine/log/log.h"
#include "map/levels/map_level_service.h"
#include "offers/i_offers_service.h"
#include "offers/processors/base_offer_processor.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"

namespace game {

using namespace engine;

OfferProduct::OfferProduct(const OfferCommonConfig& offer, const OfferConcreteConfig& concrete, IOffersService& offers,
                           const MapLevelService& mapLevels)
    : GameProduct(concrete.Id), _offer(offer), _concrete(concrete), _offers(offers), _mapLevels(mapLevels) {}

bool OfferProduct::IsOnOffer(const OfferCommonConfig& offer, const IOffersService& offers) {
    using enum OfferStatus;
    const BaseOfferProcessor* processor = offers.TryGetProcessor(offer.Id);
    OfferStatus status = processor ? processor->Data().Status : None;
    return status == Active || status == Rewards || status == WaitingLastShow;
}

bool OfferProduct::CanAdd() const { return IsOnOffer(_offer, _offers) && _offer.RunsOn(_mapLevels.GetLevelType()); }

Task<> OfferProduct::AddReward() {
    if (BaseOfferProcessor* processor = _offers.TryGetProcessor(_offer.Id)) {
        processor->ProcessPurchase(_concrete);
    } else {
        LogError("Processor not found");
    }
    co_return;
}

}  // namespace game
