/*
 * Works out which reward of the track comes next, and pays it. The amount of logs in the wallet is
 * turned into a level by counting the thresholds it reaches, and that level is compared with the
 * last reward paid according to the save. Thresholds are computed on demand and cached by level. A
 * track that can't work is emptied by the constructor, and the other methods take an empty
 * _regular to mean that there are no rewards.
 */
#include "liveops/events/sweets/dovoredo_varu_additional_reward_handler.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/events/sweets/commands/dovoredo_varu_commands.h"
#include "liveops/events/sweets/dovoredo_varu_processor.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

namespace {
constexpr int kUnreachable = std::numeric_limits<int>::max();
}

// Load reads _game, so _game has to stay declared before the two lists.
DovoredoVaruAdditionalRewardHandler::DovoredoVaruAdditionalRewardHandler(DovoredoVaruProcessor& luck,
                                                                         MainLiveOpsContext& game)
    : _luck(luck),
      _game(game),
      _regular(Load(luck.Config().AdditionalRewards, "additional reward")),
      _cycled(Load(luck.Config().AdditionalCycleRewards, "additional cycled reward")),
      _multiplier(luck.Config().AdditionalCycleRewardsMultiplier) {
    // With a factor of 1 or less the thresholds would never grow, and the loop in
    // GetLevelForTarget might not end.
    if (_multiplier <= 1) {
        LogError("Multiplier must be >1. Using 1.05 as default");
        _multiplier = 1.05f;
    }
    // The last regular threshold is the base of the cycle, and 0 would make each later one 0.
    // RewardOf divides by the size of _cycled.
    if (!_regular.empty() && _regular.back()->RequiredCurrency > 0 && !_cycled.empty()) return;
    LogError(luck.Id() + " pays no additional rewards: it needs one with a threshold, and a cycled one");
    _regular.clear();
    _cycled.clear();
}

DovoredoVaruAdditionalRewardHandler::Rewards DovoredoVaruAdditionalRewardHandler::Load(
    const std::vector<std::string>& ids, std::string_view kind) const {
    Rewards rewards;
    for (const std::string& id : ids) {
        if (const auto* reward = _game.Configs.Get<DovoredoVaruAdditionalRewardConfig>(id)) {
            rewards.push_back(reward);
        } else {
            // The reward is left out, so those after it move down one level.
            LogError(Format("Not found DovoredoVaru {0} config with ID {1}", kind, id));
        }
    }
    return rewards;
}

const DovoredoVaruAdditionalRewardConfig* DovoredoVaruAdditionalRewardHandler::RewardOf(int level) const {
    if (_regular.empty()) return nullptr;
    const auto index = static_cast<size_t>(level);
    // With 3 regular and 2 cycled rewards, level 6 gives (6 - 3) % 2 = 1, the second of the cycle.
    return index < _regular.size() ? _regular[index] : _cycled[(index - _regular.size()) % _cycled.size()];
}

// In the cycle the thresholds are rounded to whole hundreds.
int DovoredoVaruAdditionalRewardHandler::CalculateTarget(int level) const {
    const int cycle = level - static_cast<int>(_regular.size());
    if (cycle < 0) return _regular[level]->RequiredCurrency;
    const auto last = static_cast<float>(_regular.back()->RequiredCurrency);
    // With a last threshold of 1000 and a factor of 1.05, the first cycled one is 1050, rounded up
    // to 1100, and the second 1102.5, rounded up to 1200.
    const float target = std::ceil(std::pow(_multiplier, static_cast<float>(cycle + 1)) * last / 100) * 100;
    // Converting a float too large for an int is undefined, so such a target is capped.
    return target < static_cast<float>(kUnreachable) ? static_cast<int>(target) : kUnreachable;
}

int DovoredoVaruAdditionalRewardHandler::GetTargetForLevel(int level) const {
    if (level < 0 || _regular.empty()) return 0;
    while (std::ssize(_targets) <= level) _targets.push_back(CalculateTarget(static_cast<int>(_targets.size())));
    return _targets[level];
}

int DovoredoVaruAdditionalRewardHandler::GetLevelForTarget(int logs) const {
    if (_regular.empty()) return 0;
    // Thresholds of 100, 300 and 600 with 300 logs give level 2. Stopping at kUnreachable ends the
    // loop even if logs is the largest int.
    int level = 0;
    while (GetTargetForLevel(level) <= logs && GetTargetForLevel(level) < kUnreachable) ++level;
    return level;
}

AdditionalLevelResult DovoredoVaruAdditionalRewardHandler::GetAdditionalRewardTarget() const {
    const int level = GetLevelForTarget(_game.Wallet.GetCurrencyAmount(Constants::kDovoredoVaruLogs));
    return {level, GetTargetForLevel(level), RewardOf(level)};
}

bool DovoredoVaruAdditionalRewardHandler::CouldTakeReward() const {
    // ReceivedRewardLevel is an index and Level a count. If 1 was paid last and 3 are reached, 2 <
    // 3 and reward 2 is due.
    return _luck.Data().ReceivedRewardLevel + 1 < GetAdditionalRewardTarget().Level;
}

// Pays at most one reward, so a jump over several thresholds takes several calls.
AdditionalRewardResult DovoredoVaruAdditionalRewardHandler::TryTakeReward() {
    if (!CouldTakeReward()) return {};
    const DovoredoVaruAdditionalRewardConfig& reward = *RewardOf(_luck.Data().ReceivedRewardLevel + 1);
    RewardEntries rewards = CombineResources(reward.RewardIDs, reward.RewardCounts);
    _luck.GiveRewards(rewards, "brindles_luck");
    _game.Commands.Execute(RegisterDovoredoVaruAdditionalReward{_luck.Id()}).Forget();
    _luck.SendAction("reward", rewards, _luck.Data().ReceivedRewardLevel);
    return {true, std::move(rewards)};
}

}  // namespace game
