#pragma once

#include <vector>

namespace game {

class IConfigManager;
struct LotteryConfig;
struct LotteryRewardsConfig;

// What lies on each wheel of a lottery, for every level of the player.
class LotteryWheels {
public:
    using Segments = std::vector<const LotteryRewardsConfig*>;  // round the wheel

    LotteryWheels() = default;
    // Throws for an id that names nothing of its kind.
    LotteryWheels(const LotteryConfig& lottery, const IConfigManager& configs);

    const Segments& SegmentsOf(int wheel, int playerLevel) const;
    // Which of the looks it has.
    int VisualIndexOf(int wheel) const { return _wheels.at(wheel).VisualIndex; }
    int Count() const { return static_cast<int>(_wheels.size()); }

private:
    struct LevelRange {
        int MinLevel = 0;
        int MaxLevel = 0;
        Segments Rewards;
    };
    struct Wheel {
        int VisualIndex = 0;
        std::vector<LevelRange> Ranges;
    };
    std::vector<Wheel> _wheels;
};

}  // namespace game
