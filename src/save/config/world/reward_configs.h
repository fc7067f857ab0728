#pragma once

#include <string>
#include <vector>

#include "save/config/entity_with_id.h"

// Weighted draws.
namespace game {

struct RewardUnitConfig : EntityWithId {
    std::vector<int> TotalCounts;  // a draw first picks how many items it gives, by TotalWeights
    std::vector<int> TotalWeights;
    std::vector<std::string> Items;  // then each item, by ItemWeights
    std::vector<int> ItemWeights;
    std::string IconPath;
    std::string Name;
    RECORD_FROM(EntityWithId, RewardUnitConfig, TotalCounts, TotalWeights, Items, ItemWeights, IconPath, Name)
};

struct SelectionCollectionRewardConfig : EntityWithId {
    std::string RewardsConfig;
    int RarityValue = 0;
    RECORD_FROM(EntityWithId, SelectionCollectionRewardConfig, RewardsConfig, RarityValue)
};

}  // namespace game
