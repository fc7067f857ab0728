#include "liveops/events/sweets/dovoredo_varu_slot_machine.h"

#include <algorithm>
#include <functional>

#include "framework/utils/random_choice.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/need_config.h"
#include "save/constants.h"

namespace game {

using namespace engine;

std::vector<std::string> DovoredoVaruSlotMachine::Draw(std::vector<std::string> symbols, bool isFree) const {
    if (std::ssize(symbols) > _reels.MaxDepth()) symbols.resize(_reels.MaxDepth());
    while (std::ssize(symbols) < _reels.MaxDepth()) {
        const DovoredoVaruLineConfig& line = _reels.GetResultConfig(symbols, isFree);
        symbols.push_back(line.RewardIds.at(RandomElementByWeight(line.RewardWeights, std::identity{})));
    }
    return symbols;
}

SlotMachineResultRewards DovoredoVaruSlotMachine::RewardsOf(std::span<const std::string> symbols,
                                                            int multiplier) const {
    SlotMachineResultRewards result;
    auto pay = [&](const std::vector<std::string>& ids, const std::vector<int>& counts) {
        for (RewardEntry& reward : CombineResources(ids, counts)) {
            if (reward.ResourceID != Constants::kDovoredoVaruFreeSpins) reward.Amount *= multiplier;
            result.RewardVisualCounts.push_back(reward.Amount);
            result.Rewards.push_back(std::move(reward));
        }
    };
    if (std::ranges::adjacent_find(symbols, std::not_equal_to{}) == symbols.end()) {
        const auto& symbol = NeedConfig<DovoredoVaruRewardConfig>(_configs, symbols.front(), "A reel");
        result.RewardType = SlotMachineRewardType::Combo;
        pay(symbol.ComboRewardIds, symbol.ComboRewardCounts);
        return result;
    }
    for (const std::string& id : symbols) {
        const auto& symbol = NeedConfig<DovoredoVaruRewardConfig>(_configs, id, "A reel");
        if (symbol.SingleRewardIds.empty()) result.RewardVisualCounts.push_back(0);
        pay(symbol.SingleRewardIds, symbol.SingleRewardCounts);
    }
    return result;
}

}  // namespace game
