#include "offers/products/offer_product.h"

#include <algorithm>

#include "engine/log/log.h"
#include "map/levels/map_level_service.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"

namespace game {

using namespace engine;

OfferProduct::OfferProduct(const OfferCommonConfig& offer, const OfferConcreteConfig& concrete, IOfferPurchases& offers, const MapLevelService& mapLevels)
    : GameProduct(concrete.Id), _offer(offer), _concrete(concrete), _offers(offers), _mapLevels(mapLevels) {}

bool OfferProduct::CanAdd() const {
    using enum OfferStatus;
    const BaseOfferData* record = _offers.RecordOfOffer(_offer.Id);
    bool isOpen = record && (record->Status == Active || record->Status == Rewards || record->Status == WaitingLastShow);
    return isOpen && std::ranges::count(_offer.IslandIds, _mapLevels.GetLevelType()) > 0;
}

Task<> OfferProduct::AddReward() {
    if (_offers.RecordOfOffer(_offer.Id)) return _offers.ProcessPurchase(_offer.Id, _concrete);
    LogError("Processor not found");
    return DoneTask();
}

}  // namespace game
