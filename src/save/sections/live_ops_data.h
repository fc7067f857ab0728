#pragma once

#include <memory>
#include <set>
#include <string>
#include <vector>

#include "engine/time/date_time.h"
#include "save/store/section_provider.h"

namespace game {

enum class LiveOpsStatus {
    None,
    AwaitingStart,
    AwaitingIsland,
    Active,
    Rewards,
    Cooldown,
    LastChance,
    LastShow,
    WaitingLastShow,
    Finished,
    AwaitingTrigger
};
ENUM_NAMES(LiveOpsStatus, None, AwaitingStart, AwaitingIsland, Active, Rewards, Cooldown, LastChance, LastShow,
           WaitingLastShow, Finished, AwaitingTrigger)

// The state of one live-ops event.
struct BaseLiveOpsData {
    virtual ~BaseLiveOpsData() = default;
    // The id and the class, for logs.
    std::string ToText() const;
    // Active or in its last chance: what the player does still counts.
    bool IsPlayable() const { return Status == LiveOpsStatus::Active || Status == LiveOpsStatus::LastChance; }

    std::string ID;
    LiveOpsStatus Status = LiveOpsStatus::None;
    engine::DateTime ExpirationTime;
    int LaunchesCount = 0;
    bool IsDeactivated = false;
    bool ShouldPlayLastChance = false;
    bool LastChanceUsed = false;
    bool FinishReminderShowed = false;
    engine::DateTime FirstLaunchTime;
    engine::DateTime CurrentLaunchTime;
    bool IsDirty = false;
    LiveOpsStatus Untold = LiveOpsStatus::None;  // the stage that the player hasn't been told of yet
    RECORD(BaseLiveOpsData, ID, Status, ExpirationTime, LaunchesCount, IsDeactivated, ShouldPlayLastChance,
           LastChanceUsed, FinishReminderShowed, FirstLaunchTime, CurrentLaunchTime, IsDirty, Untold)
};

struct BattlePassData : BaseLiveOpsData {
    int CurrentProgress = 0;
    int CurrentLevel = 0;
    bool Bought = false;
    bool InstructionShowed = false;
    bool UniqueFinalRewardReceived = false;
    bool FinalRewardCollected = false;
    std::set<int> CollectedFreeRewards;
    std::set<int> CollectedPaidRewards;
    RECORD_FROM(BaseLiveOpsData, BattlePassData, CurrentProgress, CurrentLevel, Bought, InstructionShowed,
                UniqueFinalRewardReceived, FinalRewardCollected, CollectedFreeRewards, CollectedPaidRewards)
};

struct LotteryData : BaseLiveOpsData {
    int CurrentRewardIndex = 0;
    int CurrentProgress = 0;
    int CurrentLevel = 0;
    int TotalSpinCounter = 0;
    int WheelLevel = 0;
    std::vector<int> RemovedElementsIndices;
    RECORD_FROM(BaseLiveOpsData, LotteryData, CurrentRewardIndex, CurrentProgress, CurrentLevel, TotalSpinCounter,
                WheelLevel, RemovedElementsIndices)
};

struct ParkHealingData : BaseLiveOpsData {
    int CurrentLevelIndex = 0;
    int CurrentProgress = 0;
    bool IsTreeAlertActive = false;
    bool IsRewardsShown = false;
    bool HasUnclaimedRewards = false;
    int PreviousLevelIndex = 0;
    int PreviousProgress = 0;
    bool InstructionShowed = false;
    std::vector<int> ClaimedRewardsIndices;
    RECORD_FROM(BaseLiveOpsData, ParkHealingData, CurrentLevelIndex, CurrentProgress, IsTreeAlertActive, IsRewardsShown,
                HasUnclaimedRewards, PreviousLevelIndex, PreviousProgress, InstructionShowed, ClaimedRewardsIndices)
};

struct PelkoShowData : BaseLiveOpsData {
    int CurrentStageIndex = 0;
    std::string CurrentStepID;
    std::vector<std::string> SelectedNodes;
    int CurrentProgress = 0;
    int MaxReachedStage = 0;
    RECORD_FROM(BaseLiveOpsData, PelkoShowData, CurrentStageIndex, CurrentStepID, SelectedNodes, CurrentProgress,
                MaxReachedStage)
};

struct DovoredoVaruData : BaseLiveOpsData {
    std::string MultiplierID;
    int CurrentLevel = 0;
    int CurrentProgress = 0;
    int ReceivedRewardLevel = 0;
    int SpinsCounter = 0;
    RECORD_FROM(BaseLiveOpsData, DovoredoVaruData, MultiplierID, CurrentLevel, CurrentProgress, ReceivedRewardLevel,
                SpinsCounter)
};

struct MiniLiveOpsData : BaseLiveOpsData {
    int CurrentProgress = 0;
    int CurrentLevelIndex = -1;
    bool OfferIsBought = false;
    bool InstructionShowed = false;
    bool FinalRewardIsCollected = false;
    std::set<int> CollectedLevelsRewards;
    RECORD_FROM(BaseLiveOpsData, MiniLiveOpsData, CurrentProgress, CurrentLevelIndex, OfferIsBought, InstructionShowed,
                FinalRewardIsCollected, CollectedLevelsRewards)
};

struct IslandData : BaseLiveOpsData {
    // Whether the player can sail to the island and stay there. An active island stays open even when its time is over,
    // but its last chance ends on time.
    bool IsOpenAt(engine::DateTime now) const {
        return Status == LiveOpsStatus::Active || (Status == LiveOpsStatus::LastChance && now < ExpirationTime);
    }
    bool IsLogSeen = false;  // at the island's end: the log has been shown, only the farewell is left
    RECORD_FROM(BaseLiveOpsData, IslandData, IsLogSeen)
};

struct TimeReductionData : BaseLiveOpsData {
    RECORD_FROM(BaseLiveOpsData, TimeReductionData)
};

struct SkipBySoftData : BaseLiveOpsData {
    RECORD_FROM(BaseLiveOpsData, SkipBySoftData)
};

struct LiveOpsData {
    std::vector<std::shared_ptr<BaseLiveOpsData>> LiveOpsesData;
    std::vector<std::string> CompletedLiveOpses;

    static const engine::RecordTable& NamedTypes();
    RECORD(LiveOpsData, LiveOpsesData, CompletedLiveOpses)
};

class LiveOpsDataProvider : public SectionProvider<LiveOpsData, "LiveOps"> {
public:
    // All events of one kind, such as ParkHealingData. Empty while the section is absent.
    template <class T>
    std::vector<std::shared_ptr<T>> EventsOf() const {
        std::vector<std::shared_ptr<T>> events;
        if (!Data) return events;
        for (const auto& record : Data->LiveOpsesData) {
            if (auto event = std::dynamic_pointer_cast<T>(record)) events.push_back(std::move(event));
        }
        return events;
    }
};

}  // namespace game
