/*
 * Data records for sources, joined by id to their level records and, for twisted generators, to
 * variants and reloads. ResourceSourceConfig and the classes derived from it share one set of
 * lists and are found together by a class lookup. The remaining sources derive from
 * GameEntityConfig directly and declare the lists they need again, so a change to the shared set
 * doesn't reach them. Records based on EntityWithId alone are parts of a source and never stand on
 * the board.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/entities/game_entity_config.h"

// Sources give items use by use. LevelConfigs names one SourceLevelConfig for each use, and the lists beside it are
// indexed by the entity's level too. One cost entry may hold several ids, or amounts, separated by ",".
namespace game {

// One use of a source. The source finds it by putting the entity's level into LevelConfigs and
// looking up the id it gets.
struct SourceLevelConfig : EntityWithId {
    std::vector<std::string> Rewards;
    RECORD_FROM(EntityWithId, SourceLevelConfig, Rewards)
};

struct ResourceSourceConfig : GameEntityConfig {
    std::vector<std::string> LevelConfigs;
    std::vector<std::string> ResourceCostIDs;
    // Strings and not numbers, because one entry can hold several amounts: "a,b" in the ids with
    // "10,3" here means 10 of a and 3 of b. Such an entry counts as one in the length check.
    std::vector<std::string> ResourceCostValues;
    // As long as LevelConfigs: a source with three uses has three entries here and in the lists of
    // costs and experiences.
    std::vector<int> ProductionTimes;
    std::vector<int> Experiences;
    std::string HouseChainID;
    std::string CollectionChainID;
    std::string GeneratorChainID;
    int WorkersCount = 0;
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(GameEntityConfig, ResourceSourceConfig, LevelConfigs, ResourceCostIDs, ResourceCostValues,
                ProductionTimes, Experiences, HouseChainID, CollectionChainID, GeneratorChainID, WorkersCount)
};

struct StaticResourceSourceConfig : ResourceSourceConfig {
    // Validate requires one entry for each entry of LevelConfigs, on top of the checks of the
    // base.
    std::vector<std::string> ExtraConfigs;  // SourceLevelConfig ids
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(ResourceSourceConfig, StaticResourceSourceConfig, ExtraConfigs)
};

// Inherits the lists and the Validate of StaticResourceSourceConfig unchanged. Its own class is
// what makes EntityTypeOf give AreaLockingResourceSource.
struct AreaLockingResourceSourceConfig : StaticResourceSourceConfig {
    RECORD_FROM(StaticResourceSourceConfig, AreaLockingResourceSourceConfig)
};

// Inherits the lists of ResourceSourceConfig but takes its levels from the variants. Its Validate
// therefore replaces the inherited length check, which would otherwise apply to lists that aren't
// the ones in use.
struct TwistedGeneratorConfig : ResourceSourceConfig {
    std::vector<std::string> VariantConfigs;  // TwistedGeneratorVariantConfig ids
    std::vector<std::string> ReloadConfigs;   // TwistedGeneratorReloadConfig ids
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(ResourceSourceConfig, TwistedGeneratorConfig, VariantConfigs, ReloadConfigs)
};

// Carries its own levels, costs and times, so the length check for a twisted generator is made
// here, once for each variant.
struct TwistedGeneratorVariantConfig : EntityWithId {
    std::vector<std::string> ResourceCostIDs;
    std::vector<std::string> ResourceCostValues;
    std::vector<int> ProductionTimes;
    std::vector<int> Experiences;
    int ReloadTime = 0;
    std::vector<std::string> LevelConfigs;
    // Not part of that length check, so it can be longer or shorter than LevelConfigs.
    std::vector<std::string> FinishedLevelConfigs;
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(EntityWithId, TwistedGeneratorVariantConfig, ResourceCostIDs, ResourceCostValues, ProductionTimes,
                Experiences, ReloadTime, LevelConfigs, FinishedLevelConfigs)
};

struct TwistedGeneratorReloadConfig : EntityWithId {
    std::vector<std::string> ReloadCurrenciesIds;
    std::vector<int> ReloadCurrenciesAmount;
    RECORD_FROM(EntityWithId, TwistedGeneratorReloadConfig, ReloadCurrenciesIds, ReloadCurrenciesAmount)
};

// All is the other two combined as bits: 1 | 2 = 3. A new kind would need a free bit, and All
// would have to include it.
enum class IngredientType {
    Product = 1,
    Goods = 2,
    All = 3,
};
ENUM_NAMES(IngredientType, Product, Goods, All)

struct ProductSourceConfig : GameEntityConfig {
    std::string Product;
    // The field has the name of its type and hides it inside the struct, so the type is written
    // with game::. The braces give 0, which is none of the named values, until a record sets one.
    game::IngredientType IngredientType{};
    int MinPlayerLevel = 0;
    int MaxPlayerLevel = 0;
    std::vector<std::string> MapIDs;
    std::vector<std::string> LevelConfigs;
    std::vector<std::string> ResourceCostIDs;
    std::vector<std::string> ResourceCostValues;
    std::vector<int> ProductionTimes;
    std::vector<int> Experiences;
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(GameEntityConfig, ProductSourceConfig, Product, IngredientType, MinPlayerLevel, MaxPlayerLevel, MapIDs,
                LevelConfigs, ResourceCostIDs, ResourceCostValues, ProductionTimes, Experiences)
};

// Has no lists of costs, times or experiences beside LevelConfigs, unlike the other sources.
struct RandomSourceGeneratorConfig : GameEntityConfig {
    std::vector<std::string> RequiredItemsConfigs;  // RandomRewardUnitConfig ids
    std::vector<std::string> LevelConfigs;
    int WorkersCount = 0;
    RECORD_FROM(GameEntityConfig, RandomSourceGeneratorConfig, RequiredItemsConfigs, LevelConfigs, WorkersCount)
};

// A part that RandomSourceGeneratorConfig refers to by id.
struct RandomRewardUnitConfig : EntityWithId {
    std::vector<std::string> Items;
    std::vector<int> TotalWeights;
    std::vector<int> TotalCount;
    std::vector<int> SingleWeights;
    std::vector<int> SingleCount;
    RECORD_FROM(EntityWithId, RandomRewardUnitConfig, Items, TotalWeights, TotalCount, SingleWeights, SingleCount)
};

// Close to ResourceSourceConfig but not derived from it, so a lookup of that class doesn't return
// these records. It has no production times, and its Validate compares four lists, not five.
struct MainLiveOpsResourceSourceConfig : GameEntityConfig {
    std::vector<std::string> LevelConfigs;
    std::vector<std::string> ResourceCostIDs;
    std::vector<std::string> ResourceCostValues;
    std::vector<int> Experiences;
    int Lifetime = 0;
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(GameEntityConfig, MainLiveOpsResourceSourceConfig, LevelConfigs, ResourceCostIDs, ResourceCostValues,
                Experiences, Lifetime)
};

// Has the same fields as the class above. They stay two classes because EntityTypeOf gives
// LiveOpsSourceGenerator here and LiveOpsResourceSource there.
struct MainLiveOpsSourceGeneratorConfig : GameEntityConfig {
    std::vector<std::string> LevelConfigs;
    std::vector<std::string> ResourceCostIDs;
    std::vector<std::string> ResourceCostValues;
    std::vector<int> Experiences;
    int Lifetime = 0;
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(GameEntityConfig, MainLiveOpsSourceGeneratorConfig, LevelConfigs, ResourceCostIDs, ResourceCostValues,
                Experiences, Lifetime)
};

// Has no cost lists, so its uses are described by the level, the time and the experience alone.
// Four uses need four entries in each of the three lists.
struct MainLiveOpsCollectionSourceConfig : GameEntityConfig {
    std::vector<std::string> LevelConfigs;
    std::vector<int> ProductionTimes;
    std::vector<int> Experiences;
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(GameEntityConfig, MainLiveOpsCollectionSourceConfig, LevelConfigs, ProductionTimes, Experiences)
};

}  // namespace game
