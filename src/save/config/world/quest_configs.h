/*
 * Quest records form a tree: a shared base carries the target, reward and texts, and each kind
 * adds its own fields, down to errands, which extend progress quests. Two records outside the tree
 * hold the difficulties for a range of player levels. Code that sorts quests by casting must test
 * the most derived type first, or a base type will match before it.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/entity_with_id.h"

// Quests, and how they are dealt at each player level.
namespace game {

struct QuestConfig : EntityWithId {
    std::string Class;  // the name of the quest's kind
    int TargetCount = 0;
    std::string ExtraData;
    int RequiredLevel = 0;
    std::vector<std::string> ResourceIDs;
    std::vector<int> ResourceValues;
    std::string IconPath;
    std::string Name;
    std::string Description;
    RECORD_FROM(EntityWithId, QuestConfig, Class, TargetCount, ExtraData, RequiredLevel, ResourceIDs, ResourceValues,
                IconPath, Name, Description)
};

// Difficulty is declared here and again in WeeklyQuestConfig, not in the base, so it can't be read
// through a QuestConfig.
struct DailyQuestConfig : QuestConfig {
    int Difficulty = 0;
    RECORD_FROM(QuestConfig, DailyQuestConfig, Difficulty)
};

struct WeeklyQuestConfig : QuestConfig {
    int Difficulty = 0;
    RECORD_FROM(QuestConfig, WeeklyQuestConfig, Difficulty)
};

struct BootcampQuestConfig : QuestConfig {
    // Separate from the inherited RequiredLevel; setting one leaves the other as it was.
    int Level = 0;
    RECORD_FROM(QuestConfig, BootcampQuestConfig, Level)
};

struct ProgressQuestConfig : QuestConfig {
    std::vector<std::string> RequiredQuests;
    std::vector<std::string> RequiredEntities;
    std::string InstantCompleteQuestId;
    std::string StartDialogueId;
    std::string CompleteDialogueId;
    std::string LevelId;
    bool IsMajor = false;
    RECORD_FROM(QuestConfig, ProgressQuestConfig, RequiredQuests, RequiredEntities, InstantCompleteQuestId,
                StartDialogueId, CompleteDialogueId, LevelId, IsMajor)
};

// A quest that appears when the story has nothing else to do, and can appear again.
struct ErrandQuestConfig : ProgressQuestConfig {
    // Adds no field but is still a type of its own. NeedConfig accepts an errand where a
    // ProgressQuestConfig is asked for, but refuses a plain progress quest where an
    // ErrandQuestConfig is.
    RECORD_FROM(ProgressQuestConfig, ErrandQuestConfig)
};

struct DailyQuestParametersConfig : EntityWithId {
    int MinPlayerLevel = 0;
    int MaxPlayerLevel = 0;
    std::vector<int> QuestDifficulties;
    RECORD_FROM(EntityWithId, DailyQuestParametersConfig, MinPlayerLevel, MaxPlayerLevel, QuestDifficulties)
};

struct WeeklyQuestParametersConfig : EntityWithId {
    int MinPlayerLevel = 0;
    int MaxPlayerLevel = 0;
    std::vector<std::string> ResourceIDs;
    std::vector<int> ResourceCounts;
    std::vector<int> TargetPoints;
    std::vector<int> QuestDifficulties;
    RECORD_FROM(EntityWithId, WeeklyQuestParametersConfig, MinPlayerLevel, MaxPlayerLevel, ResourceIDs, ResourceCounts,
                TargetPoints, QuestDifficulties)
};

}  // namespace game
