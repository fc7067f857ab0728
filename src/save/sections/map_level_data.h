#pragma once

#include <string>
#include <vector>

#include "engine/records/describe.h"
#include "save/game_state/persistent_reward_object_data.h"

namespace game {

// The player's progress on one map level.
struct MapLevelData {
    std::string LevelId;
    int Level = 0;
    int Experience = 0;  // below zero while an undone merge owes for a level that it has reached
    std::vector<PersistentRewardObjectData> RewardObjectsToCreate;  // granted while another level was loaded
    RECORD(MapLevelData, LevelId, Level, Experience, RewardObjectsToCreate)
};

}  // namespace game
