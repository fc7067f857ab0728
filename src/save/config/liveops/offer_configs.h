/*
 * Describes offers in two layers. OfferCommonConfig extends ActivateableConfig and says when,
 * where and how an offer appears, and its ConcreteOfferIds lead to the variants with product and
 * content. Chain, energy generator and piggy bank offers add their own fields to the common part.
 * The small query methods only read fields, so their answers depend on the record alone and not on
 * the state of the game. Entity offers and merge offer parameters stand apart and have no
 * activation settings.
 */
#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "save/config/liveops/activateable_config.h"

// Offers and their variants.
namespace game {

enum class OfferType {
    Standard = 0,
    Choose = 1,
    Chain = 2,
    PiggyBank = 3,
    Double = 4,
    EnergyGenerator = 5,
};
ENUM_NAMES(OfferType, Standard, Choose, Chain, PiggyBank, Double, EnergyGenerator)

enum class OfferParams {
    // An ordinary list entry and not an empty set: the list {None} and an empty list both leave
    // the energy button alone.
    None = 0,
    EnergyButtonOverride = 1,
};
ENUM_NAMES(OfferParams, None, EnergyButtonOverride)

struct OfferCommonConfig : ActivateableConfig {
    std::string Title;
    std::string Description;
    // Not derived from the C++ class: an OfferChainConfig also starts as Standard until its data
    // says Chain.
    OfferType Type{};
    std::string GroupTag;
    std::string OfferGroup;
    int Priority = 0;
    // These three are separate switches here, while LiveOpsConfig expresses the same names as
    // entries of its LiveOpsParams list.
    bool ShowOnEveryStart = false;
    bool ShowOnFinish = false;
    bool ShowOnRestart = false;
    // Named like its enum, so within the struct the bare name means this list and the enum needs
    // game::, as in OverridesEnergyButton.
    std::vector<game::OfferParams> OfferParams;
    int MaxRepeatCount = 0;
    std::vector<std::string> ConcreteOfferIds;  // OfferConcreteConfig ids
    std::string WindowName;
    std::string IconPath;
    // Duration starts as 0, so an offer that is given none counts as one-time, while one of 3600
    // seconds does not.
    bool OneTime() const { return Duration == 0; }
    // An empty IslandIds means no level at all, not every level. A level listed twice counts as 2
    // and still gives a plain true.
    bool RunsOn(MapLevelType level) const { return std::ranges::count(IslandIds, level) > 0; }
    bool OverridesEnergyButton() const {
        return std::ranges::count(OfferParams, game::OfferParams::EnergyButtonOverride) > 0;
    }
    RECORD_FROM(ActivateableConfig, OfferCommonConfig, Title, Description, Type, GroupTag, OfferGroup, Priority,
                ShowOnEveryStart, ShowOnFinish, ShowOnRestart, OfferParams, MaxRepeatCount, ConcreteOfferIds,
                WindowName, IconPath)
};

struct OfferChainConfig : OfferCommonConfig {
    int MaxScores = 0;
    int StepScores = 0;
    std::vector<std::string> RewardIds;
    std::vector<int> RewardAmount;
    // Goes with RewardIds and RewardAmount by index. The main rewards below have no such list of
    // costs.
    std::vector<int> RewardScoresCost;
    std::vector<std::string> MainRewardIds;
    std::vector<int> MainRewardAmount;
    RECORD_FROM(OfferCommonConfig, OfferChainConfig, MaxScores, StepScores, RewardIds, RewardAmount, RewardScoresCost,
                MainRewardIds, MainRewardAmount)
};

struct OfferEnergyGeneratorConfig : OfferCommonConfig {
    std::string GeneratorId;  // EnergyGeneratorConfig id
    RECORD_FROM(OfferCommonConfig, OfferEnergyGeneratorConfig, GeneratorId)
};

struct PiggyBankOfferConfig : OfferCommonConfig {
    std::string SavingResourceID;
    // The bounds refer to SavingResourceID, which is a separate field from
    // SavingTriggerResourceID.
    int MinResourceAmount = 0;
    int MaxResourceAmount = 0;
    std::string ProgressListenerClass;
    std::string SavingTriggerResourceID;
    float SavingCoefficient = 0;
    std::vector<std::string> TargetChainIds;
    std::vector<std::string> SpecificIds;
    // Parallel to SpecificIds and not to TargetChainIds, which has no costs of its own.
    std::vector<int> SpecificCosts;
    std::vector<int> CostsPerLevel;
    std::string BubbleDescription;
    RECORD_FROM(OfferCommonConfig, PiggyBankOfferConfig, SavingResourceID, MinResourceAmount, MaxResourceAmount,
                ProgressListenerClass, SavingTriggerResourceID, SavingCoefficient, TargetChainIds, SpecificIds,
                SpecificCosts, CostsPerLevel, BubbleDescription)
};

// Has no link back to its offer, so the way from a variant to its offer is a search through
// ConcreteOfferIds.
struct OfferConcreteConfig : EntityWithId {
    std::string ProductId;
    bool BestPrice = false;
    std::string PlacementId;
    std::vector<std::string> ContentIds;
    std::vector<int> ContentAmount;
    std::vector<std::string> OverrideIcons;
    RECORD_FROM(EntityWithId, OfferConcreteConfig, ProductId, BestPrice, PlacementId, ContentIds, ContentAmount,
                OverrideIcons)
};

enum class OfferTriggerType {
    NewEntity = 0,
    Merge = 1,
};
ENUM_NAMES(OfferTriggerType, NewEntity, Merge)

struct EntityOfferConfig : EntityWithId {
    OfferTriggerType TriggerType{};
    // Kept as text whatever TriggerType is, so the type must be read first to know how to take it.
    std::string TriggerValue;
    std::string PriceID;
    int PriceValue = 0;
    RECORD_FROM(EntityWithId, EntityOfferConfig, TriggerType, TriggerValue, PriceID, PriceValue)
};

// Valid for a range of player levels, so the record for a player is found by comparing the level
// with both bounds.
struct MergeOfferParametersConfig : EntityWithId {
    int MinPlayerLevel = 0;
    int MaxPlayerLevel = 0;
    float BaseTriggerProbability = 0;
    float AdditionalTriggerProbability = 0;
    bool PersistentTriggerProbability = false;
    bool AllowSameCategory = false;
    bool PeristentCategory = false;
    RECORD_FROM(EntityWithId, MergeOfferParametersConfig, MinPlayerLevel, MaxPlayerLevel, BaseTriggerProbability,
                AdditionalTriggerProbability, PersistentTriggerProbability, AllowSameCategory, PeristentCategory)
};

}  // namespace game
