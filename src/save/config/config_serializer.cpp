/*
 * Converts between a binary object graph and config records, and leaves the format itself to the
 * engine. Reading hands over the table of record classes, because the list is declared with the
 * base class while its elements are of many derived ones. Writing needs no table, since it starts
 * from records that exist. ConfigManager::Load calls Deserialize first and then does its own work
 * on the result. A new config class that a blob is to hold has to be added to the table here,
 * besides getting its name through DEFINE_CONFIG.
 */
#include "save/config/config_serializer.h"

#include "engine/object_graph/object_graph.h"
#include "engine/records/define.h"
#include "save/config/base_game_config.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/liveops/offer_configs.h"
#include "save/config/meta_config.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/dialogue_configs.h"
#include "save/config/world/map_configs.h"
#include "save/config/world/player_configs.h"
#include "save/config/world/quest_configs.h"
#include "save/config/world/reward_configs.h"
#include "save/config/world/shop_configs.h"
#include "save/config/world/transport_configs.h"

namespace game {

using namespace engine;

// The template argument fixes the root of the graph as a list of shared pointers to EntityWithId.
// Neither the id checks nor PostParse are run here, as both belong to ConfigManager::Load. Code
// that calls this directly has to expect records with an empty or repeated id, and footprints
// still at 0 by 0.
ConfigRecords ConfigSerializer::Deserialize(std::string_view bytes) {
    return FromObjectGraph<ConfigRecords>(bytes, &Classes());
}

// Writes the records as they stand now. A list that was passed to ConfigManager::Load has been
// changed in place by PostParse, so a footprint read as 0 by 0 is written as 1 by 1.
std::string ConfigSerializer::Serialize(const ConfigRecords& records) { return ToObjectGraph(records); }

// The table is a local static, so it is built once, on the first call, and doesn't depend on the
// order in which source files set up their globals. Later calls return the same object, which is
// why Deserialize can pass its address. Being a base doesn't keep a class out: CollectionConfig
// and ResourceSourceConfig have derived classes and are listed, since records of exactly these
// classes occur as well. GameEntityConfig and BaseCollectionConfig are left out.
const RecordTable& ConfigSerializer::Classes() {
    // All but those that are only bases of others.
    static const RecordTable classes = RecordTable::Of<
        MetaConfig, ResourceConfig, HouseConfig, HouseRankProduceConfig, HouseRankUpgradeConfig,
        ManufacturingRewardConfig, HarborConfig, PaidIslandConfig, CharacterConfig, CharacterCrossConfig, ProductConfig,
        ProductByLevelConfig, SuperWorkerConfig, BoosterConfig, CollectionConfig, ChoiceCollectionConfig,
        HealingItemCollectionConfig, SelectionCollectionConcreteConfig, FixedCollectionConfig, GeneratorConfig,
        SourceGeneratorConfig, StaticSourceGeneratorConfig, ProductSourceGeneratorConfig, EnergyGeneratorConfig,
        CollectableConfig, AutoCollectableConfig, GoodsConfig, ToolConfig, AuxiliaryToolConfig,
        TwistedHealingItemConfig, UniversalMergeEntityConfig, StaticObjectConfig, IslandFlagConfig, StubConfig,
        SourceLevelConfig, ResourceSourceConfig, StaticResourceSourceConfig, AreaLockingResourceSourceConfig,
        TwistedGeneratorConfig, TwistedGeneratorVariantConfig, TwistedGeneratorReloadConfig, ProductSourceConfig,
        RandomSourceGeneratorConfig, RandomRewardUnitConfig, MainLiveOpsResourceSourceConfig,
        MainLiveOpsSourceGeneratorConfig, MainLiveOpsCollectionSourceConfig, AnimalConfig, AnimalsCollectionConfig,
        AviaryConfig, AviaryLevelConfig, ZooBuildingConfig, AnimalFeedConfig, AviaryAnimalRarityDescriptionConfig,
        AviaryExchangeAnimalConfig, LiveOpsIslandConfig, ExpeditionConfig, LiveOpsIslandRewardConfig,
        ParkHealingLiveOpsConfig, TwistedParkVariantConfig, HealingItemRewardConfig, TwistedParkDailyRewardsConfig,
        LiveOpsConfig, SkipTimerBySoftLiveOpsConfig, TimeReductionLiveOpsConfig, MiniLiveOpsConfig,
        MiniLiveOpsLevelConfig, BattlePassCommonConfig, BattlePassLevelConfig, MainLiveOpsConfig, MainLiveOpsMetaConfig,
        MainLiveOpsItemsBookConfig, ItemBookPopupConfig, RecordRewardConfig, DovoredoVaruConfig, DovoredoVaruLineConfig,
        DovoredoVaruMultiplierConfig, DovoredoVaruRewardConfig, DovoredoVaruAdditionalRewardConfig, PelkoShowConfig,
        PelkoShowStageConfig, PelkoShowStepConfig, LotteryConfig, LotteryWheelLevelConfig, LotteryLevelsConfig,
        LotteryRewardsConfig, LotteryProgressConfig, OfferCommonConfig, OfferChainConfig, OfferEnergyGeneratorConfig,
        PiggyBankOfferConfig, OfferConcreteConfig, EntityOfferConfig, MergeOfferParametersConfig, EntityChainConfig,
        EntityByMapConfig, ItemsBookConfig, DialogueConfig, DialogueReplicaConfig, DialogueSkinConfig, MapLevelConfig,
        LevelAreaConfig, ResourcesLevelAreaConfig, StaticSourceLockedLevelAreaConfig, PaidLevelAreaConfig,
        TwistedLevelAreaConfig, TwistedPaidLevelAreaConfig, PlayerLevelConfig, AvatarConfig, DecorationConfig,
        RateUsConfig, QuestConfig, DailyQuestConfig, WeeklyQuestConfig, BootcampQuestConfig, ProgressQuestConfig,
        ErrandQuestConfig, DailyQuestParametersConfig, WeeklyQuestParametersConfig, RewardUnitConfig,
        SelectionCollectionRewardConfig, ResourcesShopTabConfig, ResourcesShopItemConfig,
        ResourcesShopItemGeneratedConfig, PurchasesShopItemConfig, PurchasesShopItemGeneratedConfig, EnergyShopConfig,
        EnergyLotteryConfig, LotteryShopConfig, HarborShipConfig, HarborCargoSlotConfig, HarborCargoConfig,
        HarborLoadRewardConfig, HarborRewardsConfig, AirShipConfig, AirShipParametersConfig, AirShipRewardUnitSet,
        AirShipRewardsByLevelConfig, FloatingGiftsConfig, FloatingGiftsByLevelConfig, FloatingAdParametersConfig,
        FloatingAdRewardConfig>();
    return classes;
}

}  // namespace game
