#pragma once

#include <string_view>

#include "engine/math/vector.h"
#include "offers/processors/base_offer_processor.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"

namespace game {

// An offer whose variants are steps: they are taken one after another, and each adds to a score that unlocks further
// rewards. Its window completes it.
class ChainOfferProcessor final : public OfferProcessor<OfferChainConfig, ChainOfferData> {
public:
    ChainOfferProcessor(const OfferChainConfig& config, OfferContext& context) : OfferProcessor(config, context) {}

    void ClearData() override;
    bool CanBeShowedOnFinish() const override { return !CheckCompleteness(); }
    void ProcessPurchase(const OfferConcreteConfig& concrete) override;

    bool IsIssued(int index) const;
    bool IsClaimed(int index) const;
    bool IsMainRewardDue() const { return Data().Progress >= Config().MaxScores && !Data().MainRewardIssued; }
    RewardEntries MainReward() const;
    // Both do nothing unless the reward is due.
    void ClaimReward(int index);
    void ClaimMainReward();
    bool CheckCompleteness() const;

private:
    std::string_view GetOfferPopupName() const override { return "offers_chain_popup"; }
    void TryIssueRegularReward();
};

}  // namespace game
