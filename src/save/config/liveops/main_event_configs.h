/*
 * Describes the main events and the content behind them. The three event structs extend
 * MainLiveOpsConfig, which holds what they share: items book, record, chain and final generator
 * rewards. Their content lies in smaller records reached by id. A show goes from stages to steps
 * and from one step to the next; a lottery goes from wheel levels to level ranges and on to single
 * weighted rewards. Following such a path takes one lookup per link, and each can fail on an
 * unknown id.
 */
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "save/config/entity_with_id.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/config/liveops/live_ops_type.h"

// Main events have a merge chain of their own: the luck wheel, the show and the lottery.
namespace game {

// Asking the config manager for this class also returns the DovoredoVaru, PelkoShow and Lottery
// records, as they derive from it.
struct MainLiveOpsConfig : LiveOpsConfig {
    std::string ItemBookConfigId;  // MainLiveOpsItemsBookConfig id
    std::string RecordID;
    std::string ChainID;
    std::vector<std::string> FinalGeneratorRewardIDs;
    std::vector<int> FinalGeneratorCounts;
    RECORD_FROM(LiveOpsConfig, MainLiveOpsConfig, ItemBookConfigId, RecordID, ChainID, FinalGeneratorRewardIDs,
                FinalGeneratorCounts)
};

struct MainLiveOpsMetaConfig : EntityWithId {
    // Member and enum share a name, so the type needs game:: in front. It is also what ties this
    // record to a kind of event, as there is no field for an event's id.
    game::LiveOpsType LiveOpsType{};
    std::string EntityPrefix;
    std::string AnalyticsKey;
    RECORD_FROM(EntityWithId, MainLiveOpsMetaConfig, LiveOpsType, EntityPrefix, AnalyticsKey)
};

struct MainLiveOpsItemsBookConfig : EntityWithId {
    std::vector<std::string> Chains;
    RECORD_FROM(EntityWithId, MainLiveOpsItemsBookConfig, Chains)
};

struct ItemBookPopupConfig : EntityWithId {
    // One popup can serve several events, so finding the popup for an event means searching these
    // lists.
    std::vector<std::string> LiveOpsIds;
    std::string TitleLocaleKey;
    RECORD_FROM(EntityWithId, ItemBookPopupConfig, LiveOpsIds, TitleLocaleKey)
};

// Applies to a range of levels, so the reward for a level is found by comparing MinLevel and
// MaxLevel, not by an id built from the level.
struct RecordRewardConfig : EntityWithId {
    int MinLevel = 0;
    int MaxLevel = 0;
    std::vector<std::string> RewardIds;
    std::vector<int> RewardAmount;
    RECORD_FROM(EntityWithId, RecordRewardConfig, MinLevel, MaxLevel, RewardIds, RewardAmount)
};

struct DovoredoVaruConfig : MainLiveOpsConfig {
    int RequiredEnergy = 0;
    int RewardSpinsCount = 0;
    std::vector<std::string> DefaultLinesConfigs;
    std::vector<std::string> AdditionalRewards;  // DovoredoVaruAdditionalRewardConfig ids
    std::vector<std::string> AdditionalCycleRewards;
    // Starts at 0, not 1, so a record without this number would multiply to nothing.
    float AdditionalCycleRewardsMultiplier = 0;
    RECORD_FROM(MainLiveOpsConfig, DovoredoVaruConfig, RequiredEnergy, RewardSpinsCount, DefaultLinesConfigs,
                AdditionalRewards, AdditionalCycleRewards, AdditionalCycleRewardsMultiplier)
};

struct DovoredoVaruLineConfig : EntityWithId {
    std::vector<std::string> RewardIds;
    // One weight for each entry of RewardIds: ids {a, b} with weights {1, 3} give a the weight 1
    // and b the weight 3, a total of 4.
    std::vector<int> RewardWeights;
    std::vector<std::string> AutoPrecondition;
    bool IsForFreeSpins = false;
    RECORD_FROM(EntityWithId, DovoredoVaruLineConfig, RewardIds, RewardWeights, AutoPrecondition, IsForFreeSpins)
};

struct DovoredoVaruMultiplierConfig : EntityWithId {
    int Multiplier = 0;
    RECORD_FROM(EntityWithId, DovoredoVaruMultiplierConfig, Multiplier)
};

struct DovoredoVaruRewardConfig : EntityWithId {
    // Single and combo rewards are two independent pairs of lists. They may differ in length; only
    // the ids and counts within a pair must match.
    std::vector<std::string> SingleRewardIds;
    std::vector<int> SingleRewardCounts;
    std::vector<std::string> ComboRewardIds;
    std::vector<int> ComboRewardCounts;
    std::string IconPath;
    RECORD_FROM(EntityWithId, DovoredoVaruRewardConfig, SingleRewardIds, SingleRewardCounts, ComboRewardIds,
                ComboRewardCounts, IconPath)
};

struct DovoredoVaruAdditionalRewardConfig : EntityWithId {
    int RequiredCurrency = 0;
    std::vector<std::string> RewardIDs;
    std::vector<int> RewardCounts;
    RECORD_FROM(EntityWithId, DovoredoVaruAdditionalRewardConfig, RequiredCurrency, RewardIDs, RewardCounts)
};

struct PelkoShowConfig : MainLiveOpsConfig {
    std::vector<std::string> Stages;  // PelkoShowStageConfig ids
    RECORD_FROM(MainLiveOpsConfig, PelkoShowConfig, Stages)
};

struct PelkoShowStageConfig : EntityWithId {
    int EnergyPerCharge = 0;
    // Lists the steps of the stage, while the order of play between them is in each step's
    // NextStepsIds.
    std::vector<std::string> Steps;  // PelkoShowStepConfig ids
    RECORD_FROM(EntityWithId, PelkoShowStageConfig, EnergyPerCharge, Steps)
};

struct PelkoShowStepConfig : EntityWithId {
    // A list, so a step can branch into several. Check that it has a value before reading it, as
    // dereferencing an empty optional is undefined.
    std::optional<std::vector<std::string>> NextStepsIds;  // absent on the final step
    std::vector<std::string> RewardsIDs;
    std::vector<int> RewardsCounts;
    RECORD_FROM(EntityWithId, PelkoShowStepConfig, NextStepsIds, RewardsIDs, RewardsCounts)
};

// Being final, it has no subclasses, so a query for LotteryConfig yields records of exactly this
// class.
struct LotteryConfig final : MainLiveOpsConfig {
    int TokensCountOnStart = 0;
    std::vector<std::string> WheelLevelsIds;  // LotteryWheelLevelConfig ids
    RECORD_FROM(MainLiveOpsConfig, LotteryConfig, TokensCountOnStart, WheelLevelsIds)
};

// VisualIndex is stored apart from the order of WheelLevelsIds, so moving a wheel level within
// that list does not change its index.
struct LotteryWheelLevelConfig final : EntityWithId {
    std::vector<std::string> LotteryLevelsIds;  // LotteryLevelsConfig ids
    int VisualIndex = 0;
    RECORD_FROM(EntityWithId, LotteryWheelLevelConfig, LotteryLevelsIds, VisualIndex)
};

// Stands between wheel level and rewards, so that one wheel level can offer different rewards for
// different level ranges.
struct LotteryLevelsConfig final : EntityWithId {
    int MinLevel = 0;
    int MaxLevel = 0;
    std::vector<std::string> LotteryRewardsIds;  // LotteryRewardsConfig ids
    RECORD_FROM(EntityWithId, LotteryLevelsConfig, MinLevel, MaxLevel, LotteryRewardsIds)
};

struct LotteryRewardsConfig final : EntityWithId {
    std::string RewardItem;
    // Stored with the reward itself and not in a parallel list as in DovoredoVaruLineConfig, so
    // reordering LotteryRewardsIds can't separate a reward from its weight.
    int Weight = 0;
    int RewardAmount = 0;
    bool IsRewardRare = false;
    RECORD_FROM(EntityWithId, LotteryRewardsConfig, RewardItem, Weight, RewardAmount, IsRewardRare)
};

enum class LotteryProgressType {
    Default = 0,
    Cycle = 1,
};
ENUM_NAMES(LotteryProgressType, Default, Cycle)

struct LotteryProgressConfig : EntityWithId {
    // Starts as Default; a record for Cycle has to say so.
    LotteryProgressType ProgressType{};
    int RequiredEnergy = 0;
    std::string MainRewardID;
    RECORD_FROM(EntityWithId, LotteryProgressConfig, ProgressType, RequiredEnergy, MainRewardID)
};

}  // namespace game
