/*
 * Groups the saved quests into four parts, one for each QuestType, under a single section. All
 * four share QuestData for their active quests and add what their own kind needs, such as the day
 * of an update or the points gathered. There is no logic here, so the code that uses the section
 * must keep the lists and flags consistent.
 */
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/json/json.h"
#include "save/store/section_provider.h"

namespace game {

enum class QuestType { Progress, Bootcamp, Daily, Weekly };
ENUM_NAMES(QuestType, Progress, Bootcamp, Daily, Weekly)

enum class QuestStatus { Idle, InProgress, Finished };
ENUM_NAMES(QuestStatus, Idle, InProgress, Finished)

struct QuestData {
    std::string ID;
    // How far the quest has come; the goal isn't stored in this record.
    int Progress = 0;
    engine::Json CustomData;  // only the kind of quest knows its shape
    QuestType Type = QuestType::Progress;
    QuestStatus Status = QuestStatus::Idle;
    bool RewardReceived = false;
    RECORD(QuestData, ID, Progress, CustomData, Type, Status, RewardReceived)
};

struct DailyQuestData {
    int UpdateDay = 0;
    int CurrentDay = 0;
    std::vector<std::shared_ptr<QuestData>> ActiveQuests;
    bool ViewedByPlayer = false;
    RECORD(DailyQuestData, UpdateDay, CurrentDay, ActiveQuests, ViewedByPlayer)
};

struct WeeklyQuestData {
    int Points = 0;
    int UpdateDay = 0;
    std::string ParametersID;
    std::vector<int> ReceivedRewards;
    std::vector<std::shared_ptr<QuestData>> ActiveQuests;
    bool ViewedByPlayer = false;
    RECORD(WeeklyQuestData, Points, UpdateDay, ParametersID, ReceivedRewards, ActiveQuests, ViewedByPlayer)
};

struct BacktraceData {
    // A string here, not the enum; inside this struct the member hides the enum's name.
    std::string QuestType;
    std::vector<std::string> Parameters;
    RECORD(BacktraceData, QuestType, Parameters)
};

struct ProgressQuestData {
    std::vector<std::shared_ptr<QuestData>> ActiveQuests;
    // Finished quests are kept as ids alone, without their QuestData.
    std::vector<std::string> FinishedQuestIDs;
    // The type needs its namespace, because the member has the same name and would otherwise
    // change its meaning within the struct.
    std::vector<game::BacktraceData> BacktraceData;
    RECORD(ProgressQuestData, ActiveQuests, FinishedQuestIDs, BacktraceData)
};

struct BootcampQuestData {
    std::vector<std::shared_ptr<QuestData>> ActiveQuests;
    bool FinalRewardReceived = false;
    RECORD(BootcampQuestData, ActiveQuests, FinalRewardReceived)
};

struct QuestsData {
    DailyQuestData DailyData;
    WeeklyQuestData WeeklyData;
    ProgressQuestData ProgressData;
    BootcampQuestData BootcampData;
    RECORD(QuestsData, DailyData, WeeklyData, ProgressData, BootcampData)
};

class QuestsDataProvider : public SectionProvider<QuestsData, "Quests"> {};

}  // namespace game
