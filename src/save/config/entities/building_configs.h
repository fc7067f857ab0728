/*
 * Plain data records that refer to each other by id, not by pointer, so an id has to be looked up
 * in the loaded configs before use. RECORD_FROM tells the engine the base and the fields of a
 * record, so a new field must be added to that list as well as declared. Amounts stand in a list
 * of their own beside the list of ids.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/base_game_config.h"
#include "save/config/entities/game_entity_config.h"

// Houses, the harbor, and what they produce.
namespace game {

struct HouseConfig : GameEntityConfig {
    std::string PartID;
    float BuildTime = 0;
    std::vector<std::string> BuiltRewardResourceIDs;
    // Matched with the ids above by index: ids {a, b} with values {5, 2} mean 5 of a and 2 of b.
    // Validate fails if the lengths differ.
    std::vector<int> BuiltRewardResourceValues;
    int MaxRank = 0;
    std::vector<int> RanksRatingAmount;
    std::vector<std::string> Goods;
    std::string CollectionChainID;
    std::vector<std::string> ProgressRewards;  // ManufacturingRewardConfig ids
    std::vector<std::string> CycleProgressRewards;
    std::string ProgressIconPath;
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(GameEntityConfig, HouseConfig, PartID, BuildTime, BuiltRewardResourceIDs, BuiltRewardResourceValues,
                MaxRank, RanksRatingAmount, Goods, CollectionChainID, ProgressRewards, CycleProgressRewards,
                ProgressIconPath)
};

struct HouseRankProduceConfig : EntityWithId {
    int EnergyCost = 0;
    int RefreshTime = 0;
    int Experience = 0;
    std::vector<std::string> RewardConfigs;
    RECORD_FROM(EntityWithId, HouseRankProduceConfig, EnergyCost, RefreshTime, Experience, RewardConfigs)
};

struct HouseRankUpgradeConfig : EntityWithId {
    std::vector<std::string> ResourceIDs;
    std::vector<int> RatingAmounts;
    RECORD_FROM(EntityWithId, HouseRankUpgradeConfig, ResourceIDs, RatingAmounts)
};

// Not a GameEntityConfig, so it has no footprint and can't be given to EntityTypeOf.
struct ManufacturingRewardConfig : BaseGameConfig {
    int RequiredCurrency = 0;
    std::vector<std::string> RewardIDs;
    std::vector<int> RewardCounts;
    std::string GoodsReward;
    RECORD_FROM(BaseGameConfig, ManufacturingRewardConfig, RequiredCurrency, RewardIDs, RewardCounts, GoodsReward)
};

struct HarborConfig : GameEntityConfig {
    std::string RequiredHouse;
    std::vector<std::string> Ships;  // HarborShipConfig ids
    RECORD_FROM(GameEntityConfig, HarborConfig, RequiredHouse, Ships)
};

// Never becomes an entity.
struct PaidIslandConfig : GameEntityConfig {
    std::string AreaId;
    // EntityTypeOf has no row for this class and returns nullopt for it, in spite of the
    // GameEntityConfig base.
    RECORD_FROM(GameEntityConfig, PaidIslandConfig, AreaId)
};

}  // namespace game
