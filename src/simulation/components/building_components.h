/*
 * Holds the state of houses, production buildings, aviaries, characters and harbors as plain
 * fields on their entities. The defaults describe something not yet built, opened or unlocked,
 * until other code fills them in. Config pointers are not owned, so the configs must outlive the
 * components. Only the aviary derives answers from its fields.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/time/date_time.h"
#include "simulation/components/entity_component.h"

namespace game {

struct AviaryLevelConfig;
struct HarborShipConfig;
struct HouseRankProduceConfig;
struct HouseRankUpgradeConfig;

struct HouseComponent : EntityComponent {
    bool IsBuilt = false;  // all parts are in place; the house becomes active after its build time
    // Separate from IsBuilt, so a house can be built while its reward is still to be received.
    bool IsBuiltRewardReceived = false;
    int ElementCount = 0;
    int MaxElementCount = 0;
    int MaxRank = 0;
    int Rank = 0;
    int RankProgress = 0;
    int EnergyCost = 0;
    std::vector<const HouseRankProduceConfig*> ProduceConfigs;  // by rank
    // Null until one is set, so test it before use.
    const HouseRankUpgradeConfig* UpgradeConfig = nullptr;
};

// The texts are ids of goods.
struct ManufacturingComponent : EntityComponent {
    engine::DateTime ProductionStartTime;
    int ProductionSlotCount = 0;
    std::string GoodsInProgress;
    std::vector<std::string> QueuedGoods;
    std::vector<std::string> CompletedGoods;
    std::vector<std::string> NewGoods;
    std::vector<std::string> UnlockedGoods;
    int CurrentLevel = 0;
    int CurrentProgress = 0;
    int VisualProgress = 0;
};

struct AviaryComponent : EntityComponent {
    int Level = 0;
    int MaxLevel = 0;
    bool IsUnlocked = false;
    bool IsUpgrading = false;
    int EntityCount = 0;
    int AvailableUsesCount = 0;
    int EntityCapacity = 0;
    // GetRewardIndex picks the entry: an EntityCount of 3 gives index 2, while 0 gives Level. It
    // doesn't compare the index with the size of this list.
    std::vector<const AviaryLevelConfig*> LevelConfigs;
    std::string AnimalID;

    // A locked aviary is never broken, even with no uses left. Once unlocked, it is broken at 0
    // uses and not at 1.
    bool IsBroken() const { return IsUnlocked && AvailableUsesCount < 1; }
    // The index of the LevelConfigs entry whose rewards are paid.
    int GetRewardIndex() const { return EntityCount >= 1 ? EntityCount - 1 : Level; }
};

struct BuildingComponent : EntityComponent {
    // Not shared with HouseComponent, which has its own IsBuilt; neither component is found
    // through the other.
    bool IsBuilt = false;
};

struct CharacterComponent : EntityComponent {
    bool IsOnCooldown = false;
    bool IsProducing = false;
    std::string Product;  // empty between two orders
    int ProductCount = 0;
};

struct HarborComponent : EntityComponent {
    bool IsOpened = false;
    std::vector<const HarborShipConfig*> ShipConfigs;
};

}  // namespace game
