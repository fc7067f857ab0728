/*
 * Reads a level with its experience and computes the fractions that the panel's bar and its count
 * need.
 */
#include "ui/hud/experience/level_standing.h"

#include <algorithm>

#include "economy/experience/player_experience_service.h"
#include "save/config/world/player_configs.h"
#include "save/sections/map_level_data.h"

namespace game {

LevelStanding LevelStanding::Of(const PlayerExperienceService& experience, bool isMain) {
    const MapLevelData& data = experience.GetPlayerData(isMain);
    return {data.Level, std::max(data.Experience, 0), experience.GetPlayerLevelConfig(data.Level, isMain).Experience};
}

float LevelStanding::Progress() const {
    // A maximum below 1 gives 0 and avoids a division by zero.
    return MaxExperience < 1 ? 0 : static_cast<float>(Experience) / static_cast<float>(MaxExperience);
}

float LevelStanding::ShareOfRollTo(const LevelStanding& next) const {
    // From 75/100 to 150/200, 0.25 remains and 0.75 follows, so the share is 0.25.
    float rest = std::max(1 - Progress(), 0.0f);
    return rest > 0 ? rest / (rest + std::max(next.Progress(), 0.0f)) : 0;
}

}  // namespace game
