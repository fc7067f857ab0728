/*
 * Describes zoo content as plain records that refer to each other by string id instead of pointer,
 * so a reader has to look up each link among all config records. What is a game entity itself
 * extends GameEntityConfig, while level data, feed, rarity texts and exchanges extend EntityWithId
 * directly. An aviary names its animal and its levels, and those links run one way: a level does
 * not name its aviary. Each struct ends in a RECORD_FROM list that repeats its own fields, so a
 * new field belongs there too.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/entities/game_entity_config.h"

// Animals, aviaries and the other buildings of the zoo.
namespace game {

enum class AnimalRarity {
    Common = 0,
    Rare = 1,
    Epic = 2,
};
ENUM_NAMES(AnimalRarity, Common, Rare, Epic)

struct AnimalConfig : GameEntityConfig {
    // Value-initialised, so it starts as Common, the member numbered 0.
    AnimalRarity Rarity{};
    std::string Description;
    std::string ItemsBookMainIcon;
    std::string ExchangePopupIcon;
    std::string ItemsBookFinalEntityIcon;
    std::string AviaryUnlockInfoLockedIcon;
    int MinLevel = 0;
    int MaxLevel = 0;
    // Entry i of ChainRewardValues belongs to entry i here: ids {a, b} with values {3, 1} mean 3
    // for a and 1 for b. Both lists must keep the same length.
    std::vector<std::string> ChainRewardIDs;
    std::vector<int> ChainRewardValues;
    RECORD_FROM(GameEntityConfig, AnimalConfig, Rarity, Description, ItemsBookMainIcon, ExchangePopupIcon,
                ItemsBookFinalEntityIcon, AviaryUnlockInfoLockedIcon, MinLevel, MaxLevel, ChainRewardIDs,
                ChainRewardValues)
};

struct AnimalsCollectionConfig : GameEntityConfig {
    std::string AnimalId;
    std::string RewardUnitId;  // RewardUnitConfig id
    RECORD_FROM(GameEntityConfig, AnimalsCollectionConfig, AnimalId, RewardUnitId)
};

struct AviaryConfig : GameEntityConfig {
    std::vector<std::string> LevelConfigIDs;  // AviaryLevelConfig ids
    std::string AnimalID;
    std::vector<std::string> UnlockRewardIDs;
    std::vector<int> UnlockRewardValues;
    std::string CustomIconPath;
    std::vector<std::string> IconsByLevel;
    std::string AreaIcon;
    std::vector<std::string> CompletedRewardIDs;
    std::vector<int> CompletedRewardValues;
    std::string CompletedIcon;
    std::vector<std::string> RepairResourceIDs;
    std::vector<int> RepairResourceValues;
    int UsesCountBeforeBroke = 0;
    // Replaces the inherited check for aviaries. An override has to call the inherited one itself
    // if that should still run, and the map of all records lets it follow ids such as those in
    // LevelConfigIDs.
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(GameEntityConfig, AviaryConfig, LevelConfigIDs, AnimalID, UnlockRewardIDs, UnlockRewardValues,
                CustomIconPath, IconsByLevel, AreaIcon, CompletedRewardIDs, CompletedRewardValues, CompletedIcon,
                RepairResourceIDs, RepairResourceValues, UsesCountBeforeBroke)
};

struct AviaryLevelConfig : EntityWithId {
    int Level = 0;
    std::vector<std::string> UpgradeResourceIDs;
    std::vector<int> UpgradeResourceValues;
    int UpgradeTime = 0;
    int Capacity = 0;
    int ProductionTime = 0;
    // Has no list of values beside it, unlike UpgradeResourceIDs.
    std::vector<std::string> Rewards;
    int Income = 0;
    int IncomePerEntity = 0;
    RECORD_FROM(EntityWithId, AviaryLevelConfig, Level, UpgradeResourceIDs, UpgradeResourceValues, UpgradeTime,
                Capacity, ProductionTime, Rewards, Income, IncomePerEntity)
};

enum class ZooBuildingType {
    Shop = 0,
    BoosterShop = 1,
};
ENUM_NAMES(ZooBuildingType, Shop, BoosterShop)

struct ZooBuildingConfig : GameEntityConfig {
    ZooBuildingType BuildingType{};
    int BuildTime = 0;
    std::vector<std::string> BuildResourceIDs;
    std::vector<int> BuildResourceValues;
    RECORD_FROM(GameEntityConfig, ZooBuildingConfig, BuildingType, BuildTime, BuildResourceIDs, BuildResourceValues)
};

struct AnimalFeedConfig : EntityWithId {
    int RewardFeedCount = 0;
    std::string RewardID;
    RECORD_FROM(EntityWithId, AnimalFeedConfig, RewardFeedCount, RewardID)
};

// Tied to animals by the Rarity value and not by an id, so finding the text for an animal means
// comparing Rarity over these records.
struct AviaryAnimalRarityDescriptionConfig : EntityWithId {
    AnimalRarity Rarity{};
    std::string Title;
    std::string IconPath;
    RECORD_FROM(EntityWithId, AviaryAnimalRarityDescriptionConfig, Rarity, Title, IconPath)
};

// Maps one animal to a list of animals, so a single record can cover several outcomes.
struct AviaryExchangeAnimalConfig : EntityWithId {
    std::string AnimalToExchangeId;
    std::vector<std::string> AnimalToReceiveIds;
    RECORD_FROM(EntityWithId, AviaryExchangeAnimalConfig, AnimalToExchangeId, AnimalToReceiveIds)
};

}  // namespace game
