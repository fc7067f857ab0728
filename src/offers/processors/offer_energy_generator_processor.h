#pragma once

#include <string_view>

#include "engine/math/vector.h"
#include "offers/processors/base_offer_processor.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"
#include "simulation/rewards/reward_view_type.h"

namespace game {

class IEnergyGeneratorOfferService;

// Brings an energy generator. With a BestPrice variant, it restarts the one that has run out.
class OfferEnergyGeneratorProcessor final
    : public OfferProcessor<OfferEnergyGeneratorConfig, OfferEnergyGeneratorData> {
public:
    OfferEnergyGeneratorProcessor(const OfferEnergyGeneratorConfig& config, OfferContext& context,
                                  IEnergyGeneratorOfferService& generators)
        : OfferProcessor(config, context), _generators(generators) {}

    bool CanBeShowedOnFinish() const override;
    void HandlePurchaseReject() override;
    void ProcessPurchase(const OfferConcreteConfig& concrete) override;

private:
    std::string_view GetOfferPopupName() const override { return "offers_energy_generator_popup"; }
    game::RewardViewType RewardViewType() const override { return game::RewardViewType::Airship; }

    IEnergyGeneratorOfferService& _generators;
};

}  // namespace game
