#pragma once

namespace game {

class PlayerExperienceService;

// What an experience panel shows.
struct LevelStanding {
    int Level = 0;
    int Experience = 0;
    int MaxExperience = 0;

    // The player's, on the main map level or on the loaded one.
    static LevelStanding Of(const PlayerExperienceService& experience, bool isMain);

    float Progress() const;
    // How much of the roll to a higher level goes into filling this one.
    float ShareOfRollTo(const LevelStanding& next) const;
    bool operator==(const LevelStanding&) const = default;
};

}  // namespace game
