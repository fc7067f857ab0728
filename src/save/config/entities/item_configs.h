/*
 * Data records for items, where the class says as much as the fields. Those that grant a resource
 * derive from CollectableConfig, so asking ConfigManager for that class returns tools and goods
 * too. The others derive straight from GameEntityConfig. Several classes add no field and exist so
 * that EntityTypeOf can tell them apart.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/entities/game_entity_config.h"

// Items that are picked up, merged or simply stand there.
namespace game {

struct CollectableConfig : GameEntityConfig {
    std::string ResourceID;  // the resource granted
    int Count = 0;
    RECORD_FROM(GameEntityConfig, CollectableConfig, ResourceID, Count)
};

struct AutoCollectableConfig : CollectableConfig {
    int PriceHard = 0;
    int Weight = 0;
    int CargoDuration = 0;
    RECORD_FROM(CollectableConfig, AutoCollectableConfig, PriceHard, Weight, CargoDuration)
};

// Inherits the granted resource and its count from CollectableConfig, and price, weight and cargo
// time from AutoCollectableConfig. What it adds concerns how it is made.
struct GoodsConfig : AutoCollectableConfig {
    int ProductionTime = 0;
    std::vector<std::string> ResourcesIds;  // the ingredients
    std::vector<int> ResourcesValues;
    int ManufacturingProgress = 0;
    std::string StickerIconPath;
    RECORD_FROM(AutoCollectableConfig, GoodsConfig, ProductionTime, ResourcesIds, ResourcesValues,
                ManufacturingProgress, StickerIconPath)
};

// The same data as a CollectableConfig, but EntityTypeOf gives Tool for it.
struct ToolConfig : CollectableConfig {
    RECORD_FROM(CollectableConfig, ToolConfig)
};

struct AuxiliaryToolConfig : CollectableConfig {
    RECORD_FROM(CollectableConfig, AuxiliaryToolConfig)
};

struct TwistedHealingItemConfig : CollectableConfig {
    std::string BigIconPath;
    RECORD_FROM(CollectableConfig, TwistedHealingItemConfig, BigIconPath)
};

struct UniversalMergeEntityConfig : GameEntityConfig {
    RECORD_FROM(GameEntityConfig, UniversalMergeEntityConfig)
};

struct StaticObjectConfig : GameEntityConfig {
    RECORD_FROM(GameEntityConfig, StaticObjectConfig)
};

struct IslandFlagConfig : GameEntityConfig {
    RECORD_FROM(GameEntityConfig, IslandFlagConfig)
};

// Unlike the classes without fields above, this one carries a time and a price in one resource for
// its activation.
struct StubConfig : GameEntityConfig {
    int ActivationTime = 0;
    std::string ActivationResource;
    int ActivationResourceCost = 0;
    RECORD_FROM(GameEntityConfig, StubConfig, ActivationTime, ActivationResource, ActivationResourceCost)
};

}  // namespace game
