#pragma once

#include <optional>
#include <span>
#include <string>
#include <vector>

namespace game {

struct LotteryProgressConfig;

// The lottery's steps, which serve two counts at once: the tickets that energy has earned, and the spins made. The
// Default steps come once, then the Cycle steps for ever.
class LotterySchedule {
public:
    struct MainReward {
        int Spin = 0;  // the number of the spin that wins it
        std::string ID;
    };

    LotterySchedule() = default;
    // Throws when there is no Cycle step to go on with.
    explicit LotterySchedule(std::span<const LotteryProgressConfig* const> steps);

    // What the next ticket takes.
    const LotteryProgressConfig& StepAt(int earnedTickets) const;
    // None when no further step has one.
    std::optional<MainReward> NextMainReward(int spinsMade) const;

private:
    std::vector<const LotteryProgressConfig*> _default, _cycle;
};

}  // namespace game
