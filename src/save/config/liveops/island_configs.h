/*
 * Describes event islands and the twisted park as records linked by id. An island event leads to
 * its expedition, which names the level, the chains and the dialogues. A park event leads to a
 * variant, and the variant to the scores of its healing items. The two event structs extend
 * LiveOpsConfig and so carry activation and repeat settings, while the records they lead to are
 * plain EntityWithId data that several events can share.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/entity_with_id.h"
#include "save/config/liveops/live_ops_configs.h"

// Event islands and the twisted park.
namespace game {

struct LiveOpsIslandConfig : LiveOpsConfig {
    std::string ExpeditionID;  // ExpeditionConfig id
    RECORD_FROM(LiveOpsConfig, LiveOpsIslandConfig, ExpeditionID)
};

// Holds no timing of its own; duration and triggers stay with the LiveOpsIslandConfig that names
// it.
struct ExpeditionConfig : EntityWithId {
    std::string LevelId;
    // A list, whereas the main and the container chain are single ids.
    std::vector<std::string> SecondaryChainsIDs;
    std::string MainChainID;
    std::string ContainerChainID;
    std::string Name;
    std::string Description;
    std::string BackgroundIconPath;
    std::string CardIconPath;
    std::string FinalRewardIconPath;
    std::string FinalDialogueKey;
    std::vector<std::string> EntitiesOpenDialoguesKeys;
    std::string LastEntityOpenFinalDialogueMain;
    std::string LastEntityOpenFinalDialogueFallback;
    std::string TutorCharacterID;
    RECORD_FROM(EntityWithId, ExpeditionConfig, LevelId, SecondaryChainsIDs, MainChainID, ContainerChainID, Name,
                Description, BackgroundIconPath, CardIconPath, FinalRewardIconPath, FinalDialogueKey,
                EntitiesOpenDialoguesKeys, LastEntityOpenFinalDialogueMain, LastEntityOpenFinalDialogueFallback,
                TutorCharacterID)
};

// The type decides how strictly a LiveOpsIslandRewardConfig is checked: only FinalMainChain must
// have a single reward, and FallbackFinalMainChain is not held to that.
enum class LiveOpsRewardType {
    MainChain = 0,
    FinalMainChain = 1,
    FallbackFinalMainChain = 2,
    Area = 3,
};
ENUM_NAMES(LiveOpsRewardType, MainChain, FinalMainChain, FallbackFinalMainChain, Area)

struct LiveOpsIslandRewardConfig : EntityWithId {
    std::string EntityID;
    std::vector<std::string> RewardIDs;
    std::vector<int> RewardCounts;
    // Starts as MainChain, which Validate accepts with lists of any length.
    LiveOpsRewardType RewardType{};
    // Looks only at this record's own lists and ignores the map, so it does not tell whether
    // EntityID or the reward ids exist.
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(EntityWithId, LiveOpsIslandRewardConfig, EntityID, RewardIDs, RewardCounts, RewardType)
};

struct ParkHealingLiveOpsConfig : LiveOpsConfig {
    std::vector<std::string> RewardIds;
    std::vector<int> RewardAmount;
    // Third list in step with RewardIds and RewardAmount: ids {a, b}, amounts {5, 1} and costs
    // {10, 40} tie 5 of a to a cost of 10 and 1 of b to a cost of 40.
    std::vector<int> RewardScoresCost;
    std::string VariantId;  // TwistedParkVariantConfig id
    RECORD_FROM(LiveOpsConfig, ParkHealingLiveOpsConfig, RewardIds, RewardAmount, RewardScoresCost, VariantId)
};

struct TwistedParkVariantConfig : EntityWithId {
    std::string EntityPresetId;
    std::string GeneratorVariantId;
    std::string HealingItemChainId;
    std::string HealingItemRewardsId;  // HealingItemRewardConfig id
    std::string HealingItemPrefix;
    std::string HealingItemCollectionPrefix;
    RECORD_FROM(EntityWithId, TwistedParkVariantConfig, EntityPresetId, GeneratorVariantId, HealingItemChainId,
                HealingItemRewardsId, HealingItemPrefix, HealingItemCollectionPrefix)
};

// ItemScores runs parallel to ItemIds, so an item added to one list needs its score at the same
// index in the other.
struct HealingItemRewardConfig : EntityWithId {
    std::vector<std::string> ItemIds;
    std::vector<int> ItemScores;
    RECORD_FROM(EntityWithId, HealingItemRewardConfig, ItemIds, ItemScores)
};

// Ordering comes from Index, a field of its own, and not from the id.
struct TwistedParkDailyRewardsConfig : EntityWithId {
    int Index = 0;
    std::vector<std::string> RewardIds;
    std::vector<int> RewardAmounts;
    RECORD_FROM(EntityWithId, TwistedParkDailyRewardsConfig, Index, RewardIds, RewardAmounts)
};

}  // namespace game
