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
    int Experience = 0;  // negative after undoing a merge whose experience had already raised the level
    std::vector<PersistentRewardObjectData> RewardObjectsToCreate;  // granted while another level was loaded
    RECORD(MapLevelData, LevelId, Level, Experience, RewardObjectsToCreate)
};

}  // namespace game
