/*
 * Checks that lists which are read by a common index have fitting lengths, so that an index valid
 * in one is valid in the others. Each class compares the lists it really has, which is why the
 * checks differ. They look at lengths only and don't look up the ids in the lists.
 */
#include <numeric>

#include "save/config/entities/building_configs.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/entities/zoo_configs.h"

namespace game {
namespace {

// Compares each further list with the first, which is enough to make all lengths equal. Sizes 3, 3
// and 2 give false at the last one; lists that are all empty pass.
bool AreEquallyLong(const auto& first, const auto&... others) { return ((first.size() == others.size()) && ...); }

}  // namespace

bool AviaryConfig::Validate(const ConfigsById& all) const {
    return EntityWithId::Validate(all) && AreEquallyLong(RepairResourceIDs, RepairResourceValues);
}

bool CharacterConfig::Validate(const ConfigsById&) const {
    return AreEquallyLong(ExploreRewardResourceIDs, ExploreRewardResourceValues);
}

bool FixedCollectionConfig::Validate(const ConfigsById&) const { return AreEquallyLong(ResourceIDs, ResourceValues); }

bool HouseConfig::Validate(const ConfigsById&) const {
    return AreEquallyLong(BuiltRewardResourceIDs, BuiltRewardResourceValues);
}

bool GeneratorConfig::Validate(const ConfigsById&) const {
    // Costs and experiences go by rank, levels by rank and level. MaxLevels {2, 3} needs two
    // entries in each cost list and in Experiences, one in StarsUpgradeCounts, and 2 + 3 = 5
    // LevelConfigs. Empty MaxLevels fails, since 0 + 1 is not 0. The sum starts as int64_t so that
    // it can't overflow an int.
    return AreEquallyLong(MaxLevels, ResourceCostIDs, ResourceCostValues, Experiences) &&
           StarsUpgradeCounts.size() + 1 == MaxLevels.size() &&
           std::accumulate(MaxLevels.begin(), MaxLevels.end(), int64_t{0}) == std::ssize(LevelConfigs);
}

bool ResourceSourceConfig::Validate(const ConfigsById&) const {
    return AreEquallyLong(LevelConfigs, ResourceCostIDs, ResourceCostValues, ProductionTimes, Experiences);
}

bool StaticResourceSourceConfig::Validate(const ConfigsById& all) const {
    // The base check has already made the other lists as long as LevelConfigs, so one more
    // comparison covers ExtraConfigs.
    return ResourceSourceConfig::Validate(all) && AreEquallyLong(LevelConfigs, ExtraConfigs);
}

// Always valid, since its levels come from its variants.
bool TwistedGeneratorConfig::Validate(const ConfigsById&) const { return true; }

bool TwistedGeneratorVariantConfig::Validate(const ConfigsById& all) const {
    return EntityWithId::Validate(all) &&
           AreEquallyLong(LevelConfigs, ResourceCostIDs, ResourceCostValues, ProductionTimes, Experiences);
}

bool ProductSourceConfig::Validate(const ConfigsById&) const {
    return AreEquallyLong(LevelConfigs, ResourceCostIDs, ResourceCostValues, ProductionTimes, Experiences);
}

bool MainLiveOpsResourceSourceConfig::Validate(const ConfigsById&) const {
    return AreEquallyLong(LevelConfigs, ResourceCostIDs, ResourceCostValues, Experiences);
}

bool MainLiveOpsSourceGeneratorConfig::Validate(const ConfigsById&) const {
    return AreEquallyLong(LevelConfigs, ResourceCostIDs, ResourceCostValues, Experiences);
}

bool MainLiveOpsCollectionSourceConfig::Validate(const ConfigsById&) const {
    return AreEquallyLong(LevelConfigs, ProductionTimes, Experiences);
}

}  // namespace game
