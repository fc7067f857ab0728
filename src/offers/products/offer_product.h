#pragma once

#include "offers/products/game_product.h"

namespace game {

class MapLevelService;
struct BaseOfferData;
struct OfferCommonConfig;
struct OfferConcreteConfig;

// A running offer, as its products see it.
class IOfferPurchases {
public:
    virtual ~IOfferPurchases() = default;
    // Null for an offer without a processor.
    virtual const BaseOfferData* RecordOfOffer(const std::string& offerId) const = 0;
    virtual engine::Task<> ProcessPurchase(const std::string& offerId, const OfferConcreteConfig& concrete) = 0;
};

// One variant of an offer.
class OfferProduct final : public GameProduct {
public:
    OfferProduct(const OfferCommonConfig& offer, const OfferConcreteConfig& concrete, IOfferPurchases& offers, const MapLevelService& mapLevels);

    bool CanAdd() const override;
    engine::Task<> AddReward() override;

private:
    const OfferCommonConfig& _offer;
    const OfferConcreteConfig& _concrete;
    IOfferPurchases& _offers;
    const MapLevelService& _mapLevels;
};

}  // namespace game
