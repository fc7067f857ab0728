#pragma once

#include <optional>
#include <string>
#include <vector>

#include "save/config/base_game_config.h"
#include "save/config/entity_type.h"

namespace game {

// The common part of everything that can stand on the board.
struct GameEntityConfig : BaseGameConfig {
    std::string MergedID;  // what a merge of this item gives; empty: it doesn't merge by chain
    int Experience = 0;
    int SizeX = 0;  // the footprint in cells; 0 by 0 is loaded as 1 by 1
    int SizeY = 0;
    std::string VisualPath;           // the template made under the entity's view
    std::string ExplorationRewardID;  // collected once, in the items book
    int ExplorationReward = 0;
    std::vector<std::string> ActivationRewardIDs;
    std::vector<int> ActivationRewardValues;
    std::vector<std::string> MergeRewardIDs;
    std::vector<int> MergeRewardValues;
    std::string ShopPriceCurrency;
    int ShopPriceValue = 0;
    std::string ReplaceObsoleteReward;  // the RewardUnitConfig given instead of the obsolete entity
    void PostParse(const ConfigsById& all) override;
    RECORD_FROM(BaseGameConfig, GameEntityConfig, MergedID, Experience, SizeX, SizeY, VisualPath, ExplorationRewardID,
                ExplorationReward, ActivationRewardIDs, ActivationRewardValues, MergeRewardIDs, MergeRewardValues,
                ShopPriceCurrency, ShopPriceValue, ReplaceObsoleteReward)
};

// The kind of entity that a record of this very class gives; none for a class that can't become an entity.
std::optional<EntityType> EntityTypeOf(const GameEntityConfig& config);

}  // namespace game
