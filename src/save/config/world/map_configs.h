/*
 * Holds the data of map levels and of the areas inside them. An area is described by a shared
 * base, and each derived record adds the fields for one way of unlocking it. Code that holds the
 * base must cast to the derived type to reach the price or product.
 */
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "save/config/entity_with_id.h"
#include "save/config/map_level_type.h"

// Map levels and their areas.
namespace game {

struct MapLevelConfig : EntityWithId {
    MapLevelType LevelType{};
    std::string LevelId;
    std::string EnergyId;
    int WorkerCount = 0;
    // Nothing here compares the length of this list with that of StartingCurrencyValues, so code
    // that walks both by index must mind the shorter one.
    std::vector<std::string> StartingCurrencyIDs;
    std::vector<int> StartingCurrencyValues;
    int RequiredPlayerLevel = 0;
    bool IsFake = false;
    std::string Title;
    std::string IconPath;
    std::string InactiveIconPath;
    RECORD_FROM(EntityWithId, MapLevelConfig, LevelType, LevelId, EnergyId, WorkerCount, StartingCurrencyIDs,
                StartingCurrencyValues, RequiredPlayerLevel, IsFake, Title, IconPath, InactiveIconPath)
};

// TwistedIAP is 2 here and 3 in AreaUnlockType, so a number of one must not be read as the other.
enum class AreaRevealType {
    Level = 0,
    EntityExploration = 1,
    TwistedIAP = 2,
    Totem = 3,
    AreaUnlock = 4,
};
ENUM_NAMES(AreaRevealType, Level, EntityExploration, TwistedIAP, Totem, AreaUnlock)

enum class AreaUnlockType {
    Resources = 0,
    IAP = 1,
    Twisted = 2,
    TwistedIAP = 3,
    StaticSource = 4,
};
ENUM_NAMES(AreaUnlockType, Resources, IAP, Twisted, TwistedIAP, StaticSource)

struct LevelAreaConfig : EntityWithId {
    std::string LevelId;
    // The default 0 lies outside the numbering, so it can't be taken for a real area.
    int Index = 0;  // the area's number within its level, from 1
    std::optional<std::vector<AreaRevealType>>
        AreaRevealTypes;  // absent: revealed from the start; empty: never by a rule
    std::vector<std::string> AreaRevealValues;
    // Derived records don't set this: a default-built PaidLevelAreaConfig also says Resources. The
    // type is qualified because the field hides its name.
    game::AreaUnlockType AreaUnlockType{};
    RECORD_FROM(EntityWithId, LevelAreaConfig, LevelId, Index, AreaRevealTypes, AreaRevealValues, AreaUnlockType)
};

struct ResourcesLevelAreaConfig : LevelAreaConfig {
    int WandsToUnlock = 0;
    std::optional<std::vector<std::string>> UnlockResourcesIds;  // absent, with no wands to pay: opens by itself
    std::vector<int> UnlockResourcesValues;
    // Optional here, unlike in PaidLevelAreaConfig, so test it for a value before reading it.
    std::optional<std::vector<std::string>> RewardIds;
    std::vector<int> RewardValues;
    RECORD_FROM(LevelAreaConfig, ResourcesLevelAreaConfig, WandsToUnlock, UnlockResourcesIds, UnlockResourcesValues,
                RewardIds, RewardValues)
};

struct StaticSourceLockedLevelAreaConfig : LevelAreaConfig {
    std::string AreaUnlockValue;
    int MainAreaIndex = 0;
    RECORD_FROM(LevelAreaConfig, StaticSourceLockedLevelAreaConfig, AreaUnlockValue, MainAreaIndex)
};

struct PaidLevelAreaConfig : LevelAreaConfig {
    std::string ProductID;
    std::vector<std::string> RewardIds;
    std::vector<int> RewardValues;
    RECORD_FROM(LevelAreaConfig, PaidLevelAreaConfig, ProductID, RewardIds, RewardValues)
};

struct TwistedLevelAreaConfig : LevelAreaConfig {
    std::optional<std::vector<std::string>> UnlockResourcesIds;
    std::vector<int> UnlockResourcesValues;
    int HealingItemsToHeal = 0;
    RECORD_FROM(LevelAreaConfig, TwistedLevelAreaConfig, UnlockResourcesIds, UnlockResourcesValues, HealingItemsToHeal)
};

// Has the same fields as PaidLevelAreaConfig but isn't derived from it, so a cast to that type
// fails on these records.
struct TwistedPaidLevelAreaConfig : LevelAreaConfig {
    std::string ProductID;
    std::vector<std::string> RewardIds;
    std::vector<int> RewardValues;
    RECORD_FROM(LevelAreaConfig, TwistedPaidLevelAreaConfig, ProductID, RewardIds, RewardValues)
};

}  // namespace game
