/*
 * Builds the lottery's wheels from the configs once, then tells which rewards a wheel offers at a
 * player's level. The constructor follows the ids from lottery to wheel, level range and reward.
 * It keeps pointers to the reward configs, so these must outlive the object.
 */
#include "liveops/events/lottery/lottery_wheels.h"

#include <stdexcept>
#include <string>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/need_config.h"

namespace game {

using namespace engine;

LotteryWheels::LotteryWheels(const LotteryConfig& lottery, const IConfigManager& configs) {
    for (const std::string& wheelId : lottery.WheelLevelsIds) {
        // This reference holds only until the next wheel is added, so each pass takes a new one.
        Wheel& wheel = _wheels.emplace_back();
        const auto& config = NeedConfig<LotteryWheelLevelConfig>(configs, wheelId, lottery.Id);
        wheel.VisualIndex = config.VisualIndex;
        for (const std::string& rangeId : config.LotteryLevelsIds) {
            const auto& range = NeedConfig<LotteryLevelsConfig>(configs, rangeId, wheelId);
            wheel.Ranges.push_back({range.MinLevel, range.MaxLevel, {}});
            for (const std::string& rewardId : range.LotteryRewardsIds)
                wheel.Ranges.back().Rewards.push_back(&NeedConfig<LotteryRewardsConfig>(configs, rewardId, rangeId));
        }
    }
    // SegmentsOf falls back to the last range of the last wheel without checking that it exists.
    if (_wheels.empty() || _wheels.back().Ranges.empty())
        throw std::invalid_argument(lottery.Id + " needs wheels, and the last one rewards");
}

const LotteryWheels::Segments& LotteryWheels::SegmentsOf(int wheel, int playerLevel) const {
    for (const LevelRange& range : _wheels.at(wheel).Ranges) {
        // Both bounds are inclusive and the first match wins: with ranges 1 to 5 and 5 to 9, level
        // 5 uses the first.
        if (range.MinLevel <= playerLevel && playerLevel <= range.MaxLevel) return range.Rewards;
    }
    LogError(Format("Not found lottery reward config for level {0}. Using last available", playerLevel));
    return _wheels.back().Ranges.back().Rewards;
}

}  // namespace game
