#pragma once

#include "engine/tasks/task.h"
#include "offers/products/game_product.h"

namespace game {

class IOffersService;
class MapLevelService;
struct OfferCommonConfig;
struct OfferConcreteConfig;

// One variant of an offer.
class OfferProduct final : public GameProduct {
public:
    OfferProduct(const OfferCommonConfig& offer, const OfferConcreteConfig& concrete, IOffersService& offers,
                 const MapLevelService& mapLevels);

    // Whether it runs, or has its last show, on this map.
    static bool IsOnOffer(const OfferCommonConfig& offer, const IOffersService& offers,
                          const MapLevelService& mapLevels);

    bool CanAdd() const override { return IsOnOffer(_offer, _offers, _mapLevels); }
    engine::Task<> AddReward() override;

private:
    const OfferCommonConfig& _offer;
    const OfferConcreteConfig& _concrete;
    IOffersService& _offers;
    const MapLevelService& _mapLevels;
};

}  // namespace game
