/*
 * Builds the settings of live-ops events in layers: ActivateableConfig says when something runs,
 * LiveOpsConfig adds type, grouping, options and repeat limits, and each small event adds only its
 * own numbers. Mini events and battle passes keep their levels in separate records and list the
 * ids of these. Because the events share LiveOpsConfig, asking the config manager for that class
 * returns them all, and a caller must ask for the derived class to reach the extra fields.
 */
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "save/config/liveops/activateable_config.h"
#include "save/config/liveops/live_ops_type.h"

// Live-ops events in general, and the small ones.
namespace game {

// These are consecutive numbers, not bits, and are combined by listing them in a vector. Or-ing
// them would mix them up: ShowOnFinish | ShowOnRestart is 1 | 2 = 3, which is NeedLastChance.
enum class LiveOpsParams {
    ShowOnEveryStart = 0,
    ShowOnFinish = 1,
    ShowOnRestart = 2,
    NeedLastChance = 3,
    ShowFinishReminder = 4,
    IconIndication = 5,
    IgnoreShowOnStart = 6,
    IgnoreHudButton = 7,
};
ENUM_NAMES(LiveOpsParams, ShowOnEveryStart, ShowOnFinish, ShowOnRestart, NeedLastChance, ShowFinishReminder,
           IconIndication, IgnoreShowOnStart, IgnoreHudButton)

struct LiveOpsConfig : ActivateableConfig {
    // Plain data that the class of the record does not set: it starts as Lottery, the member
    // numbered 0, in derived configs too.
    LiveOpsType Type{};
    std::string GroupTag;
    std::string LiveOpsGroup;
    // The member has the same name as the enum and hides it inside the struct, so the type must be
    // written with game:: here and in later uses within the class.
    std::vector<game::LiveOpsParams> LiveOpsParams;
    int MaxRepeatCount = 0;
    int LastChanceDuration = 0;
    int ReminderShowCountdown = 0;
    std::vector<std::string> BindedActivatables;
    RECORD_FROM(ActivateableConfig, LiveOpsConfig, Type, GroupTag, LiveOpsGroup, LiveOpsParams, MaxRepeatCount,
                LastChanceDuration, ReminderShowCountdown, BindedActivatables)
};

struct SkipTimerBySoftLiveOpsConfig : LiveOpsConfig {
    // A whole number, so it can't hold a fraction, unlike ReductionModifier in the time reduction
    // event.
    int PriceRatio = 0;
    RECORD_FROM(LiveOpsConfig, SkipTimerBySoftLiveOpsConfig, PriceRatio)
};

struct TimeReductionLiveOpsConfig : LiveOpsConfig {
    float ReductionModifier = 0;
    std::string InstructionBuildingId;
    RECORD_FROM(LiveOpsConfig, TimeReductionLiveOpsConfig, ReductionModifier, InstructionBuildingId)
};

struct MiniLiveOpsConfig : LiveOpsConfig {
    std::vector<float> PointsPerAction;
    std::string ProgressListenerClass;
    std::string ProductId;
    // Three kinds of reward live apart: the final and the offer rewards are lists in this record,
    // and each level carries its own in MiniLiveOpsLevelConfig.
    std::vector<std::string> FinalRewardIDs;
    std::vector<int> FinalRewardCounts;
    std::vector<std::string> OfferRewardsIds;
    std::vector<int> OfferRewardsCounts;
    std::vector<std::string> Levels;  // MiniLiveOpsLevelConfig ids
    std::vector<float> ExtraData;
    std::string DecorationId;
    std::string TitleLocalizationKey;
    std::string DescriptionLocalizationKey;
    RECORD_FROM(LiveOpsConfig, MiniLiveOpsConfig, PointsPerAction, ProgressListenerClass, ProductId, FinalRewardIDs,
                FinalRewardCounts, OfferRewardsIds, OfferRewardsCounts, Levels, ExtraData, DecorationId,
                TitleLocalizationKey, DescriptionLocalizationKey)
};

// Knows neither its event nor its position; both come from the Levels list that holds its id.
struct MiniLiveOpsLevelConfig : EntityWithId {
    int ScoresToReachLevel = 0;
    std::string Reward;
    int RewardAmount = 0;
    RECORD_FROM(EntityWithId, MiniLiveOpsLevelConfig, ScoresToReachLevel, Reward, RewardAmount)
};

struct BattlePassCommonConfig : LiveOpsConfig {
    std::string ProgressListenerClass;
    std::string BonusEffectProcessorClass;
    std::string BonusEffectProcessorValues;
    // A switch for the whole pass. BattlePassLevelConfig has a field of the same name that is an
    // int amount, so the two must not be confused.
    bool AdditionalEnergyReward = false;
    std::string ProductId;
    // Holds text, while the list of the same name in PiggyBankOfferConfig holds ints, so code for
    // one does not fit the other.
    std::vector<std::string> CostsPerLevel;
    std::vector<std::string> SpecificIds;
    std::vector<int> SpecificCosts;
    std::vector<std::string> TargetChainIds;
    std::vector<std::string> Levels;  // BattlePassLevelConfig ids
    std::vector<std::string> AdditionalPurchaseRewardIds;
    std::vector<int> AdditionalPurchaseRewardAmounts;
    std::string FinalRewardDialogueID;
    // Test for a value before dereferencing, as reading an empty optional is undefined.
    // FinalRewardAmounts is a plain list, so its being empty can't tell an absent reward from one
    // with no entries.
    std::optional<std::vector<std::string>> FinalRewardIds;  // absent: no final reward
    std::vector<int> FinalRewardAmounts;
    // The fallback has a set of three parallel lists of its own, with icons besides ids and
    // amounts.
    std::vector<std::string> FallbackFinalRewardIds;
    std::vector<int> FallbackFinalRewardAmounts;
    std::vector<std::string> FallbackFinalRewardOverrideIcons;
    // Separate from the inherited Type. It also starts as Lottery, so a record that sets only Type
    // does not pass its value on to this field.
    LiveOpsType VisualType{};
    RECORD_FROM(LiveOpsConfig, BattlePassCommonConfig, ProgressListenerClass, BonusEffectProcessorClass,
                BonusEffectProcessorValues, AdditionalEnergyReward, ProductId, CostsPerLevel, SpecificIds,
                SpecificCosts, TargetChainIds, Levels, AdditionalPurchaseRewardIds, AdditionalPurchaseRewardAmounts,
                FinalRewardDialogueID, FinalRewardIds, FinalRewardAmounts, FallbackFinalRewardIds,
                FallbackFinalRewardAmounts, FallbackFinalRewardOverrideIcons, VisualType)
};

// Each level has one free and one paid reward, stored as single fields and not as lists. A
// reward's amount and its value are different numbers, and the value has a currency of its own.
struct BattlePassLevelConfig : EntityWithId {
    int ScoresToReachLevel = 0;
    int AdditionalEnergyReward = 0;
    std::string FreeReward;
    int FreeRewardAmount = 0;
    int FreeRewardValue = 0;
    std::string FreeRewardValueCurrency;
    std::string PaidReward;
    int PaidRewardAmount = 0;
    int PaidRewardValue = 0;
    std::string PaidRewardValueCurrency;
    RECORD_FROM(EntityWithId, BattlePassLevelConfig, ScoresToReachLevel, AdditionalEnergyReward, FreeReward,
                FreeRewardAmount, FreeRewardValue, FreeRewardValueCurrency, PaidReward, PaidRewardAmount,
                PaidRewardValue, PaidRewardValueCurrency)
};

}  // namespace game
