#pragma once

namespace game {

class PlayerExperienceService;

// What an experience panel shows.
struct LevelStanding {
    int Level = 0;
    int Experience = 0;
    int MaxExperience = 0;

    // The player's level and experience, either on the main map or on the loaded one.
    static LevelStanding Of(const PlayerExperienceService& experience, bool isMain);

    float Progress() const;
    // When the panel counts up to a higher level, the share of the time that it takes to fill the present one.
    float ShareOfRollTo(const LevelStanding& next) const;
    bool operator==(const LevelStanding&) const = default;
};

}  // namespace game
