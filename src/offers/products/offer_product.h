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

    // Whether the offer runs or has its last show, even if the player is on another map.
    static bool IsOnOffer(const OfferCommonConfig& offer, const IOffersService& offers);

    bool CanAdd() const override;
    engine::Task<> AddReward() override;

private:
    const OfferCommonConfig& _offer;
    const OfferConcreteConfig& _concrete;
    IOffersService& _offers;
    const MapLevelService& _mapLevels;
};

}  // namespace game
