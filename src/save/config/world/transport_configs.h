/*
 * Data for three groups of visitors: harbor ships with cargo slots and load rewards, airships with
 * reward sets, and floating gifts and ads. Records refer to one another by id strings, and
 * CloseGaps mends three of the airship lists when a record named there is gone. Only
 * FloatingGiftsConfig adds a check of its own to the inherited one.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/entity_with_id.h"

// What comes by sea and air: ships, airships and floating gifts.
namespace game {

struct HarborShipConfig : EntityWithId {
    // Stored apart from SlotIDs, and no check here makes it match the length of that list.
    int SlotCount = 0;
    std::vector<std::string> SlotIDs;  // HarborCargoSlotConfig ids
    int RequiredLevel = 0;
    RECORD_FROM(EntityWithId, HarborShipConfig, SlotCount, SlotIDs, RequiredLevel)
};

struct HarborCargoSlotConfig : EntityWithId {
    std::string RequiredHouseID;
    RECORD_FROM(EntityWithId, HarborCargoSlotConfig, RequiredHouseID)
};

struct HarborCargoConfig : EntityWithId {
    int MinPlayerLevel = 0;
    int MaxPlayerLevel = 0;
    std::string ProductID;
    int MinCount = 0;
    int MaxCount = 0;
    RECORD_FROM(EntityWithId, HarborCargoConfig, MinPlayerLevel, MaxPlayerLevel, ProductID, MinCount, MaxCount)
};

struct HarborLoadRewardConfig : EntityWithId {
    int PlayerLevel = 0;
    std::vector<std::string> RewardIDs;
    std::vector<int> RewardCounts;
    RECORD_FROM(EntityWithId, HarborLoadRewardConfig, PlayerLevel, RewardIDs, RewardCounts)
};

struct HarborRewardsConfig : EntityWithId {
    int MinWeight = 0;
    int MaxWeight = 0;
    std::vector<std::string> RewardConfigs;
    std::vector<int> RewardWeights;
    RECORD_FROM(EntityWithId, HarborRewardsConfig, MinWeight, MaxWeight, RewardConfigs, RewardWeights)
};

struct AirShipConfig : EntityWithId {
    int Cooldown = 0;
    // CloseGaps drops missing ids from this list, so its length and positions can change and a
    // saved index into it has no lasting meaning.
    std::vector<std::string> RewardsByLevel;
    std::string IconPath;
    std::string LevelId;
    RECORD_FROM(EntityWithId, AirShipConfig, Cooldown, RewardsByLevel, IconPath, LevelId)
};

struct AirShipParametersConfig : EntityWithId {
    int RandomRewardsCount = 0;
    int CommonRewardsCount = 0;
    int ByLevelRewardMaxIndex = 0;
    int DayOffset = 0;
    RECORD_FROM(EntityWithId, AirShipParametersConfig, RandomRewardsCount, CommonRewardsCount, ByLevelRewardMaxIndex,
                DayOffset)
};

struct AirShipRewardUnitSet : EntityWithId {
    std::vector<int> Weights;
    // CloseGaps puts a neighbour's id in place of a missing one, so the weights keep their places.
    // With weights 5 and 3 and the second unit gone, the first unit stands at both places and
    // carries 8 in all.
    std::vector<std::string> RewardUnits;
    std::string IconPath;
    RECORD_FROM(EntityWithId, AirShipRewardUnitSet, Weights, RewardUnits, IconPath)
};

struct AirShipRewardsByLevelConfig : EntityWithId {
    int Level = 0;
    // CloseGaps fills this list as well, so the same id may appear twice.
    std::vector<std::string> Rewards;
    RECORD_FROM(EntityWithId, AirShipRewardsByLevelConfig, Level, Rewards)
};

struct FloatingGiftsConfig : EntityWithId {
    int AmountMin = 0;
    int AmountMax = 0;
    // Validate requires as many minimums as maximums, so one index serves both lists. It compares
    // lengths only, not the values.
    std::vector<float> IntervalTimeMin;
    std::vector<float> IntervalTimeMax;
    float IntervalResetTime = 0;
    float AppearTimeMin = 0;
    float AppearTimeMax = 0;
    // Overrides the inherited check, so it has to call the base one itself to keep it.
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(EntityWithId, FloatingGiftsConfig, AmountMin, AmountMax, IntervalTimeMin, IntervalTimeMax,
                IntervalResetTime, AppearTimeMin, AppearTimeMax)
};

struct FloatingGiftsByLevelConfig : EntityWithId {
    std::string LevelId;
    std::string FloatingGiftsId;
    // A number, while LevelId is a text id; one can't stand in for the other.
    int Level = 0;
    std::vector<int> AreaIndexes;
    std::vector<std::string> ResourceIDs;
    std::vector<int> ResourcesWeight;
    RECORD_FROM(EntityWithId, FloatingGiftsByLevelConfig, LevelId, FloatingGiftsId, Level, AreaIndexes, ResourceIDs,
                ResourcesWeight)
};

struct FloatingAdParametersConfig : EntityWithId {
    int MinLevel = 0;
    int MaxLevel = 0;
    std::string LevelID;
    int SpawnFrequency = 0;
    std::vector<std::string> RewardConfigs;
    RECORD_FROM(EntityWithId, FloatingAdParametersConfig, MinLevel, MaxLevel, LevelID, SpawnFrequency, RewardConfigs)
};

struct FloatingAdRewardConfig : EntityWithId {
    // No check here keeps the ids and weights equally long, unlike the interval lists of
    // FloatingGiftsConfig.
    std::vector<std::string> ResourceIDs;
    std::vector<int> ResourceWeights;
    RECORD_FROM(EntityWithId, FloatingAdRewardConfig, ResourceIDs, ResourceWeights)
};

}  // namespace game
