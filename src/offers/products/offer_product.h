#pragma once

#include "engine/tasks/task.h"
#include "offers/products/game_product.h"
#include "ui/windows/subject.h"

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

    // Here while it runs or has its last show on this map.
    static Presence LookAtOffer(const OfferCommonConfig& offer, const IOffersService& offers,
                                const MapLevelService& mapLevels);

    bool CanAdd() const override { return LookAtOffer(_offer, _offers, _mapLevels) == Presence::Here; }
    engine::Task<> AddReward() override;

private:
    const OfferCommonConfig& _offer;
    const OfferConcreteConfig& _concrete;
    IOffersService& _offers;
    const MapLevelService& _mapLevels;
};

}  // namespace game
