/*
 * Gives each config type from the included world headers one macro line at namespace level, and
 * contains no function or variable of its own. The lines follow the themes of those headers:
 * chains, maps, player, rewards, quests, dialogues, transport and shops. A type is named once as a
 * bare name, except for EnergyShopConfig, which takes a different macro with a qualified type and
 * a written-out record name.
 */
#include "save/config/define_config.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/dialogue_configs.h"
#include "save/config/world/map_configs.h"
#include "save/config/world/player_configs.h"
#include "save/config/world/quest_configs.h"
#include "save/config/world/reward_configs.h"
#include "save/config/world/shop_configs.h"
#include "save/config/world/transport_configs.h"

// DEFINE_CONFIG takes just the type's name, so renaming a struct also changes what the macro
// receives. DEFINE_NAMED_RECORD near the end passes its text separately, so there the C++ name and
// the record name can differ.
DEFINE_CONFIG(EntityChainConfig)
DEFINE_CONFIG(EntityByMapConfig)
DEFINE_CONFIG(ItemsBookConfig)

DEFINE_CONFIG(MapLevelConfig)
DEFINE_CONFIG(LevelAreaConfig)
DEFINE_CONFIG(ResourcesLevelAreaConfig)
DEFINE_CONFIG(StaticSourceLockedLevelAreaConfig)
DEFINE_CONFIG(PaidLevelAreaConfig)
DEFINE_CONFIG(TwistedLevelAreaConfig)
DEFINE_CONFIG(TwistedPaidLevelAreaConfig)

DEFINE_CONFIG(PlayerLevelConfig)
DEFINE_CONFIG(AvatarConfig)
DEFINE_CONFIG(DecorationConfig)
DEFINE_CONFIG(RateUsConfig)

DEFINE_CONFIG(RewardUnitConfig)
DEFINE_CONFIG(SelectionCollectionRewardConfig)

DEFINE_CONFIG(QuestConfig)
DEFINE_CONFIG(DailyQuestConfig)
DEFINE_CONFIG(WeeklyQuestConfig)
DEFINE_CONFIG(BootcampQuestConfig)
DEFINE_CONFIG(ProgressQuestConfig)
DEFINE_CONFIG(ErrandQuestConfig)
DEFINE_CONFIG(DailyQuestParametersConfig)
DEFINE_CONFIG(WeeklyQuestParametersConfig)

DEFINE_CONFIG(DialogueConfig)
DEFINE_CONFIG(DialogueReplicaConfig)
DEFINE_CONFIG(DialogueSkinConfig)

DEFINE_CONFIG(HarborShipConfig)
DEFINE_CONFIG(HarborCargoSlotConfig)
DEFINE_CONFIG(HarborCargoConfig)
DEFINE_CONFIG(HarborLoadRewardConfig)
DEFINE_CONFIG(HarborRewardsConfig)
DEFINE_CONFIG(AirShipConfig)
DEFINE_CONFIG(AirShipParametersConfig)
DEFINE_CONFIG(AirShipRewardUnitSet)
DEFINE_CONFIG(AirShipRewardsByLevelConfig)
DEFINE_CONFIG(FloatingGiftsConfig)
DEFINE_CONFIG(FloatingGiftsByLevelConfig)
DEFINE_CONFIG(FloatingAdParametersConfig)
DEFINE_CONFIG(FloatingAdRewardConfig)

DEFINE_CONFIG(ResourcesShopTabConfig)
DEFINE_CONFIG(ResourcesShopItemConfig)
DEFINE_CONFIG(ResourcesShopItemGeneratedConfig)
DEFINE_CONFIG(PurchasesShopItemConfig)
DEFINE_CONFIG(PurchasesShopItemGeneratedConfig)
DEFINE_NAMED_RECORD(game::EnergyShopConfig, "Model.Configs.Shop.EnergyShopConfig")
DEFINE_CONFIG(EnergyLotteryConfig)
DEFINE_CONFIG(LotteryShopConfig)
