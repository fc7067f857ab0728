#pragma once

#include <string_view>

#include "engine/math/vector.h"
#include "offers/processors/base_offer_processor.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"

namespace game {

// The player takes one variant, and the offer is complete.
class StandardOfferProcessor : public OfferProcessor<OfferCommonConfig, BaseOfferData> {
public:
    StandardOfferProcessor(const OfferCommonConfig& config, OfferContext& context) : OfferProcessor(config, context) {}

    void ProcessPurchase(const OfferConcreteConfig& concrete) override {
        BaseOfferProcessor::ProcessPurchase(concrete);
        Complete();
    }

private:
    std::string_view GetOfferPopupName() const override { return "offers_standard_popup"; }
};

// The same, but its window shows several variants.
class ChooseOfferProcessor final : public StandardOfferProcessor {
public:
    ChooseOfferProcessor(const OfferCommonConfig& config, OfferContext& context)
        : StandardOfferProcessor(config, context) {}

private:
    std::string_view GetOfferPopupName() const override { return "offers_choose_popup"; }
};

}  // namespace game
