#include "offers/processors/chain_offer_processor.h"

#include <algorithm>
#include <span>
#include <string>
#include <vector>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/i_event_provider.h"
#include "framework/rewards/reward_entry.h"

namespace game {

using namespace engine;

void ChainOfferProcessor::ClearData() {
    BaseOfferProcessor::ClearData();
    ChainOfferData& record = Data();
    record.Progress = 0;
    record.RewardIndex = 0;
    record.IssuedRewardsIndices.clear();
    record.ClaimedRewardsIndices.clear();
    record.MainRewardIssued = false;
}

void ChainOfferProcessor::ProcessPurchase(const OfferConcreteConfig& concrete) {
    Data().Progress += Config().StepScores;
    _context.Events.Trigger<OfferChainProgressUpdatedEvent>({Id(), Data().Progress});
    ++Data().RewardIndex;
    TryIssueRegularReward();
    BaseOfferProcessor::ProcessPurchase(concrete);
}

void ChainOfferProcessor::TryIssueRegularReward() {
    const std::vector<int>& costs = Config().RewardScoresCost;
    for (int index = 0; index < std::ssize(costs); ++index) {
        if (costs[index] >= Data().Progress || IsIssued(index)) continue;
        Data().IssuedRewardsIndices.push_back(index);
        return _context.Events.Trigger<OfferChainRewardIssuedEvent>({Id(), index});
    }
}

bool ChainOfferProcessor::IsIssued(int index) const {
    return std::ranges::count(Data().IssuedRewardsIndices, index) > 0;
}

bool ChainOfferProcessor::IsClaimed(int index) const {
    return std::ranges::count(Data().ClaimedRewardsIndices, index) > 0;
}

void ChainOfferProcessor::ClaimReward(int index) {
    if (!IsIssued(index) || IsClaimed(index)) return;
    RewardEntry reward(Config().RewardIds.at(index), Config().RewardAmount.at(index));
    // Before the grant, which saves the game.
    Data().ClaimedRewardsIndices.push_back(index);
    GiveRewards(nullptr, {reward});
    _context.Events.Trigger<OfferChainRewardClaimedEvent>({index, reward.ResourceID, reward.Amount});
}

RewardEntries ChainOfferProcessor::MainReward() const {
    std::span<const std::string> ids = Config().MainRewardIds;
    std::span<const int> amounts = Config().MainRewardAmount;
    if (ids.size() != amounts.size())
        LogAssert(Format("Chain offer's main reward wrong counts: ID/Count = {0}/{1}", ids.size(), amounts.size()));
    return CombineResources(ids.first(std::min(ids.size(), amounts.size())), amounts);
}

void ChainOfferProcessor::ClaimMainReward() {
    if (!IsMainRewardDue()) return;
    Data().MainRewardIssued = true;
    GiveRewards(nullptr, MainReward());
}

bool ChainOfferProcessor::CheckCompleteness() const {
    const ChainOfferData& record = Data();
    return record.RewardIndex >= std::ssize(Config().ConcreteOfferIds) &&
           (record.Progress < Config().MaxScores || record.MainRewardIssued) &&
           record.ClaimedRewardsIndices.size() == record.IssuedRewardsIndices.size();
}

}  // namespace game
