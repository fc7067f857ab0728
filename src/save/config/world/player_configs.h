/*
 * These records hold values only; the code that reads them has to apply the levels, unlock
 * conditions and cooldown. Fields that aren't filled keep zero, false or empty text.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/base_game_config.h"

// The player's levels, avatars and decorations, and when to ask for a rating.
namespace game {

struct PlayerLevelConfig : EntityWithId {
    std::string LevelId;
    int Level = 0;
    // For Level 5, this is the experience that leads on to 6, while the resources below are given
    // on arrival at 5.
    int Experience = 0;  // needed to leave this level
    int MaxEnergy = 0;
    std::vector<std::string> ResourceIDs;  // the reward for reaching it
    std::vector<int> ResourceValues;
    RECORD_FROM(EntityWithId, PlayerLevelConfig, LevelId, Level, Experience, MaxEnergy, ResourceIDs, ResourceValues)
};

enum class AvatarUnlockType {
    // AvatarConfig starts with this value, so an avatar without a stated type counts as unlocked.
    AlwaysUnlocked = 0,
    EntityExplored = 1,
    IslandReward = 2,
};
ENUM_NAMES(AvatarUnlockType, AlwaysUnlocked, EntityExplored, IslandReward)

struct AvatarConfig : EntityWithId {
    std::string IconPath;
    AvatarUnlockType UnlockType{};
    std::string UnlockId;
    RECORD_FROM(EntityWithId, AvatarConfig, IconPath, UnlockType, UnlockId)
};

// Main and Zoo have the same numbers as in MapLevelType, but 2 is Character here and LiveOpsIsland
// there, so the two can't be swapped.
enum class DecorationTag {
    Main = 0,
    Zoo = 1,
    Character = 2,
};
ENUM_NAMES(DecorationTag, Main, Zoo, Character)

struct DecorationConfig : BaseGameConfig {
    bool IsDefault = false;
    DecorationTag Tag{};
    std::string GroupId;
    std::string PreviewIconPath;
    std::string GroupIconPath;
    std::string VisualPath;
    std::string VisualPathUI;
    RECORD_FROM(BaseGameConfig, DecorationConfig, IsDefault, Tag, GroupId, PreviewIconPath, GroupIconPath, VisualPath,
                VisualPathUI)
};

struct RateUsConfig : EntityWithId {
    int MinLevel = 0;
    int Cooldown = 0;
    std::string UnlockEntityTriggerId;
    RECORD_FROM(EntityWithId, RateUsConfig, MinLevel, Cooldown, UnlockEntityTriggerId)
};

}  // namespace game
