/*
 * Builds the table of wheels from the configs and finds the segments for a wheel and a player
 * level. The constructor leaves every wheel with at least one level range, and the fallback in
 * SegmentsOf relies on that. The table holds pointers to the reward records, so those must outlive
 * it.
 */
#include "liveops/events/sand/lottery_wheels.h"

#include <algorithm>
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
        Wheel& wheel = _wheels.emplace_back();
        const auto& config = NeedConfig<LotteryWheelLevelConfig>(configs, wheelId, lottery.Id);
        wheel.VisualIndex = config.VisualIndex;
        for (const std::string& rangeId : config.LotteryLevelsIds) {
            // A range without a record is skipped, while wheels and rewards are fetched through
            // NeedConfig.
            const auto* range = configs.Get<LotteryLevelsConfig>(rangeId);
            if (!range) continue;
            wheel.Ranges.push_back({range->MinLevel, range->MaxLevel, {}});
            for (const std::string& rewardId : range->LotteryRewardsIds)
                wheel.Ranges.back().Rewards.push_back(&NeedConfig<LotteryRewardsConfig>(configs, rewardId, rangeId));
        }
    }
    // The first wheel that has ranges becomes the donor for those without. If there is none, there
    // is nothing to spin for.
    const auto whole = std::ranges::find_if_not(_wheels, [](const Wheel& wheel) { return wheel.Ranges.empty(); });
    if (whole == _wheels.end()) throw std::invalid_argument(lottery.Id + " needs wheels with rewards");
    // A wheel whose rewards have no record gets the rewards of another wheel.
    for (Wheel& wheel : _wheels) {
        if (wheel.Ranges.empty()) wheel.Ranges = whole->Ranges;
    }
}

// Both ends of a range are inclusive, and the first match wins. With ranges 1 to 10 and 11 to 20,
// level 25 matches neither and gets the last range of the last wheel, whichever wheel was asked
// for.
const LotteryWheels::Segments& LotteryWheels::SegmentsOf(int wheel, int playerLevel) const {
    for (const LevelRange& range : _wheels.at(wheel).Ranges) {
        if (range.MinLevel <= playerLevel && playerLevel <= range.MaxLevel) return range.Rewards;
    }
    LogError(Format("Not found lottery reward config for level {0}. Using last available", playerLevel));
    return _wheels.back().Ranges.back().Rewards;
}

}  // namespace game
