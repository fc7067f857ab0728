/*
 * Carries out one spin of the wheel: it takes a ticket, draws a segment, grants the prize and any
 * main reward, and moves on to the next wheel when this one is used up. State changes go through
 * commands, and their results are read back from the shared LotteryData. Both kinds of reward are
 * granted into one reward object, which the window later fetches. TryUse returns what the window
 * needs to animate a spin whose rewards are already granted.
 */
#include <algorithm>
#include <string>
#include <utility>

#include "economy/commands/currency_commands.h"
#include "economy/reward_objects/gifts.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/events/sand/commands/lottery_commands.h"
#include "liveops/events/sand/lottery_processor.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"

namespace game {

using namespace engine;

// Every check that can refuse the spin comes before the ticket is removed, so a refused spin costs
// nothing.
std::optional<LotteryProcessor::SpinInfo> LotteryProcessor::TryUse() {
    if (TicketsCount() < 1) return std::nullopt;
    // the player's new level may have changed the wheel, so that nothing is left on it
    if (!CanDraw()) TryIncreaseWheelLevel();
    if (!CanDraw()) {
        LogError("Nothing on the wheel of " + Id() + " can be won");
        return std::nullopt;
    }
    CurrencyEventData reason{false, EventCurrencyID(), "lo_lottery", "lottery_popup"};
    _game.Commands.Execute(RemoveCurrencyCommand(EventCurrencyID(), 1, reason)).Forget();

    // This is a reference, so the reads after each command see the new values. They follow Execute
    // directly, so a handler has to write its results before Execute returns.
    LotteryData& data = Data();
    SpinInfo spin{.PrevRewardIndex = data.CurrentRewardIndex};
    _game.Commands.Execute(CalculateLotteryRewardIndexCommand{Id(), _excludedIndices}).Forget();
    spin.RewardIndex = data.CurrentRewardIndex;
    // Look the reward up before the wheel level can rise below, because the index belongs to the
    // wheel it was drawn from.
    spin.RewardConfig = GetCurrentLotteryRewards().at(spin.RewardIndex);
    SendSpinEvent(*spin.RewardConfig);
    Grant(spin.RewardConfig->RewardItem, spin.RewardConfig->RewardAmount);

    // Ask before the spin is registered, or the search would start after this spin and miss its
    // reward. With 4 spins made and a reward on the fifth step, Spin is 5, and it is granted once
    // the counter reads 5.
    const auto mainReward = _schedule.NextMainReward(data.TotalSpinCounter);
    _game.Commands.Execute(RegisterLotterySpinCommand{}).Forget();
    if (mainReward && data.TotalSpinCounter >= mainReward->Spin) {
        spin.MainRewardID = mainReward->ID;
        Grant(mainReward->ID, 1);
        SendAction("get_generator", GetRemainingTime(), data.TotalSpinCounter);
    }
    TryIncreaseWheelLevel();
    _game.Events.Trigger<LotterySpinEvent>();
    return spin;
}

// A segment can be won only if its weight is above zero and its index is not excluded.
bool LotteryProcessor::CanDraw() const {
    const std::vector<int>& excluded = ExcludedIndices();
    const LotteryWheels::Segments& segments = GetCurrentLotteryRewards();
    for (int i = 0; i < std::ssize(segments); ++i) {
        if (segments[i]->Weight > 0 && !std::ranges::count(excluded, i)) return true;
    }
    return false;
}

std::vector<int> LotteryProcessor::RareRewards() const {
    std::vector<int> rare;
    const LotteryWheels::Segments& segments = GetCurrentLotteryRewards();
    for (int i = 0; i < std::ssize(segments); ++i) {
        if (segments[i]->IsRewardRare) rare.push_back(i);
    }
    return rare;
}

// Callers have to allow for a null result.
std::shared_ptr<RewardObject> LotteryProcessor::RewardObject() const {
    return IfStillOnLevel(_game.State, _rewardObject);
}

void LotteryProcessor::Grant(const std::string& rewardId, int amount) {
    AddRewardsCommand grant(rewardId, amount, {true, rewardId, "lo_lottery", "lottery_popup"});
    GrantInto(_rewardObject, _game.Commands, std::move(grant)).Forget();
}

// The last wheel stays, even with all its segments removed. On the others, a wheel of 8 segments
// gives way once 8 indices are removed.
void LotteryProcessor::TryIncreaseWheelLevel() {
    if (!IsOnLastWheel() && Data().RemovedElementsIndices.size() >= GetCurrentLotteryRewards().size())
        _game.Commands.Execute(IncreaseLotteryWheelLevelCommand{}).Forget();
}

// Runs before the spin is registered, hence the 1 added to the counter.
void LotteryProcessor::SendSpinEvent(const LotteryRewardsConfig& reward) {
    const size_t total = GetCurrentLotteryRewards().size(), removed = Data().RemovedElementsIndices.size();
    SendAction("use", GetRemainingTime(), Data().TotalSpinCounter + 1,
               AnalyticsService::LotterySpin{.RewardId = reward.RewardItem,
                                             .RewardCount = engine::ToText(reward.RewardAmount),
                                             .RewardType = reward.IsRewardRare ? "gold" : "common",
                                             .TotalSegments = engine::ToText(total),
                                             .LeftSegments = engine::ToText(total - removed)});
}

}  // namespace game
