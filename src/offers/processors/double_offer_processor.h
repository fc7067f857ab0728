#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/math/vector.h"
#include "offers/processors/base_offer_processor.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"

namespace game {

// An offer whose variants are parts. The last part is a bonus for taking all others. Its window completes it.
class DoubleOfferProcessor final : public OfferProcessor<OfferCommonConfig, DoubleOfferData> {
public:
    using CurrencyCallback =
        std::function<void(const std::string& placementId, const std::string& currencyId, int icons)>;

    DoubleOfferProcessor(const OfferCommonConfig& config, OfferContext& context) : OfferProcessor(config, context) {}

    void ClearData() override;
    bool CanBeShowedOnFinish() const override;
    void ProcessPurchase(const OfferConcreteConfig& concrete) override;

    bool IsTaken(std::string_view concreteId) const;
    bool AreAllButLastTaken() const;
    // Gives the free part if it is due. If "shown" is that part, it is granted as shown, with the same items drawn.
    void ClaimUncollectedRewards(const CurrencyCallback& onCurrency, const OfferConcreteConfig* shown = nullptr);

private:
    std::string_view GetOfferPopupName() const override { return "offers_double_popup"; }
    const OfferConcreteConfig* FindFreePart() const;
};

}  // namespace game
