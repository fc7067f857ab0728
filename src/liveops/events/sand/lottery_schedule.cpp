/*
 * Sorts the configured steps into a list used once and a list that repeats, then looks steps up in
 * them by count. The constructor keeps the given order in both lists, and the two lookups only
 * read them.
 */
#include "liveops/events/sand/lottery_schedule.h"

#include <algorithm>
#include <stdexcept>

#include "save/config/liveops/main_event_configs.h"

namespace game {

LotterySchedule::LotterySchedule(std::span<const LotteryProgressConfig* const> steps) {
    for (const LotteryProgressConfig* step : steps)
        (step->ProgressType == LotteryProgressType::Cycle ? _cycle : _default).push_back(step);
    // StepAt takes a remainder by the number of Cycle steps, so it must not be zero.
    if (_cycle.empty()) throw std::invalid_argument("The lottery needs a LotteryProgressConfig of the type Cycle");
}

// With 3 Default and 2 Cycle steps, a count of 6 gives (6 - 3) % 2 = 1, the second Cycle step.
const LotteryProgressConfig& LotterySchedule::StepAt(int earnedTickets) const {
    const auto index = static_cast<size_t>(earnedTickets);
    return index < _default.size() ? *_default[index] : *_cycle[(index - _default.size()) % _cycle.size()];
}

// The Cycle steps begin right after the last Default step that has a reward, even if more Default steps follow.
std::optional<LotterySchedule::MainReward> LotterySchedule::NextMainReward(int spinsMade) const {
    auto hasReward = [](const LotteryProgressConfig* step) { return !step->MainRewardID.empty(); };
    const auto lastDefault = std::find_if(_default.rbegin(), _default.rend(), hasReward);
    const int defaultSpins = static_cast<int>(_default.rend() - lastDefault);
    for (int spin = spinsMade; spin < defaultSpins; ++spin) {
        if (hasReward(_default[spin])) return MainReward{spin + 1, _default[spin]->MainRewardID};
    }
    // The loop above returns for any spinsMade below defaultSpins, since the last of those steps
    // has a reward, so first is not negative here. One round of the Cycle steps settles it.
    const int count = static_cast<int>(_cycle.size()), first = spinsMade - defaultSpins;
    for (int spin = first; spin < first + count; ++spin) {
        const LotteryProgressConfig* step = _cycle[spin % count];
        if (hasReward(step)) return MainReward{defaultSpins + spin + 1, step->MainRewardID};
    }
    return std::nullopt;
}

}  // namespace game
