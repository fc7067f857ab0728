/*
 * Data records in two families. Those under BaseCollectionConfig share its list of reward configs
 * and are found together when ConfigManager is asked for that base, while FixedCollectionConfig
 * stands apart with ids and amounts of its own.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/entities/game_entity_config.h"

// Collections open for rewards.
namespace game {

struct BaseCollectionConfig : GameEntityConfig {
    std::vector<std::string> RewardsConfigs;
    RECORD_FROM(GameEntityConfig, BaseCollectionConfig, RewardsConfigs)
};

struct CollectionConfig : BaseCollectionConfig {
    std::string HouseChainID;
    RECORD_FROM(BaseCollectionConfig, CollectionConfig, HouseChainID)
};

// Adds no field, but the class itself counts: EntityTypeOf goes by the exact class and gives
// ChoiceCollection here, not Collection.
struct ChoiceCollectionConfig : CollectionConfig {
    RECORD_FROM(CollectionConfig, ChoiceCollectionConfig)
};

struct HealingItemCollectionConfig : BaseCollectionConfig {
    RECORD_FROM(BaseCollectionConfig, HealingItemCollectionConfig)
};

struct SelectionCollectionConcreteConfig : BaseCollectionConfig {
    int MaxChooseCount = 0;
    std::vector<int> RewardValues;
    RECORD_FROM(BaseCollectionConfig, SelectionCollectionConcreteConfig, MaxChooseCount, RewardValues)
};

struct FixedCollectionConfig : GameEntityConfig {
    std::vector<std::string> ResourceIDs;
    // Amounts for ResourceIDs by index, so Validate requires equal lengths.
    std::vector<int> ResourceValues;
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(GameEntityConfig, FixedCollectionConfig, ResourceIDs, ResourceValues)
};

}  // namespace game
