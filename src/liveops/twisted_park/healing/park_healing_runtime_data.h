#pragma once

#include <vector>

#include "engine/records/describe.h"

namespace game {

struct ParkHealingData;
struct ParkHealingLiveOpsConfig;

// A level's reward in the park's event.
enum class RewardState { Common, Ready, Claimed };
ENUM_NAMES(RewardState, Common, Ready, Claimed)

// What a run of the event needs beside its record.
struct ParkHealingRuntimeData {
    int MaxScores = 0;        // the points for all levels together
    int NextLevelPoints = 0;  // the price of the next level, or of the last one when all are reached
    std::vector<RewardState> LevelsStates;

    static ParkHealingRuntimeData Of(const ParkHealingLiveOpsConfig& config, const ParkHealingData& data);
};

}  // namespace game
