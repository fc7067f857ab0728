#pragma once

#include <string>
#include <vector>

#include "save/config/entities/game_entity_config.h"

// Generators work in cycles and rest between them.
namespace game {

struct GeneratorConfig : GameEntityConfig {
    std::vector<int> Timeouts;                 // seconds of rest, by accumulated rank progress
    std::vector<int> MaxLevels;                // the number of levels of each rank
    std::vector<int> StarsUpgradeCounts;       // finished cycles that lift each rank but the last
    std::vector<std::string> LevelConfigs;     // the levels of all ranks, one rank after another
    std::vector<std::string> ResourceCostIDs;  // this and the next two: one entry a rank
    std::vector<std::string> ResourceCostValues;
    std::vector<int> Experiences;
    int ProductionTime = 0;
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(GameEntityConfig, GeneratorConfig, Timeouts, MaxLevels, StarsUpgradeCounts, LevelConfigs,
                ResourceCostIDs, ResourceCostValues, Experiences, ProductionTime)
};

struct SourceGeneratorConfig : GeneratorConfig {
    std::string ChainID;
    std::string HouseChainID;
    RECORD_FROM(GeneratorConfig, SourceGeneratorConfig, ChainID, HouseChainID)
};

struct StaticSourceGeneratorConfig : SourceGeneratorConfig {
    RECORD_FROM(SourceGeneratorConfig, StaticSourceGeneratorConfig)
};

struct ProductSourceGeneratorConfig : GeneratorConfig {
    RECORD_FROM(GeneratorConfig, ProductSourceGeneratorConfig)
};

struct EnergyGeneratorConfig : GameEntityConfig {
    int MaxCapacity = 0;
    int TimeToFill = 0;
    int TotalDuration = 0;
    bool DestroyOnFinish = false;
    RECORD_FROM(GameEntityConfig, EnergyGeneratorConfig, MaxCapacity, TimeToFill, TotalDuration, DestroyOnFinish)
};

}  // namespace game
