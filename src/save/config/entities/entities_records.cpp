/*
 * Registers the record classes of the entity headers with the engine, each under the name that
 * stands for it in a blob. The name is made from the class name, so HouseConfig becomes
 * "Model.Configs.HouseConfig". Renaming a struct therefore changes its name in the data too, and a
 * blob written under the former name no longer matches. A new class in these headers needs a line
 * here, and also a place in ConfigSerializer::Classes if a blob is to hold it.
 */
#include "save/config/define_config.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/entities/zoo_configs.h"

// The macro puts game:: in front, so the argument is the bare class name. This class and
// BaseCollectionConfig are defined here although ConfigSerializer::Classes omits them: they are
// bases of listed classes, and ConfigManager::Load files records under their bases as well.
DEFINE_CONFIG(GameEntityConfig)

DEFINE_CONFIG(CollectableConfig)
DEFINE_CONFIG(AutoCollectableConfig)
DEFINE_CONFIG(GoodsConfig)
DEFINE_CONFIG(ToolConfig)
DEFINE_CONFIG(AuxiliaryToolConfig)
DEFINE_CONFIG(TwistedHealingItemConfig)
DEFINE_CONFIG(UniversalMergeEntityConfig)
DEFINE_CONFIG(StaticObjectConfig)
DEFINE_CONFIG(IslandFlagConfig)
DEFINE_CONFIG(StubConfig)

DEFINE_CONFIG(BaseCollectionConfig)
DEFINE_CONFIG(CollectionConfig)
DEFINE_CONFIG(ChoiceCollectionConfig)
DEFINE_CONFIG(HealingItemCollectionConfig)
DEFINE_CONFIG(SelectionCollectionConcreteConfig)
DEFINE_CONFIG(FixedCollectionConfig)

DEFINE_CONFIG(SourceLevelConfig)
DEFINE_CONFIG(ResourceSourceConfig)
DEFINE_CONFIG(StaticResourceSourceConfig)
DEFINE_CONFIG(AreaLockingResourceSourceConfig)
DEFINE_CONFIG(TwistedGeneratorConfig)
DEFINE_CONFIG(TwistedGeneratorVariantConfig)
DEFINE_CONFIG(TwistedGeneratorReloadConfig)
DEFINE_CONFIG(ProductSourceConfig)
DEFINE_CONFIG(RandomSourceGeneratorConfig)
DEFINE_CONFIG(RandomRewardUnitConfig)
DEFINE_CONFIG(MainLiveOpsResourceSourceConfig)
DEFINE_CONFIG(MainLiveOpsSourceGeneratorConfig)
DEFINE_CONFIG(MainLiveOpsCollectionSourceConfig)

DEFINE_CONFIG(GeneratorConfig)
DEFINE_CONFIG(SourceGeneratorConfig)
DEFINE_CONFIG(StaticSourceGeneratorConfig)
DEFINE_CONFIG(ProductSourceGeneratorConfig)
DEFINE_CONFIG(EnergyGeneratorConfig)

DEFINE_CONFIG(HouseConfig)
DEFINE_CONFIG(HouseRankProduceConfig)
DEFINE_CONFIG(HouseRankUpgradeConfig)
DEFINE_CONFIG(ManufacturingRewardConfig)
DEFINE_CONFIG(HarborConfig)
DEFINE_CONFIG(PaidIslandConfig)

DEFINE_CONFIG(CharacterConfig)
DEFINE_CONFIG(CharacterCrossConfig)
DEFINE_CONFIG(ProductConfig)
DEFINE_CONFIG(ProductByLevelConfig)
DEFINE_CONFIG(SuperWorkerConfig)
DEFINE_CONFIG(BoosterConfig)

DEFINE_CONFIG(AnimalConfig)
DEFINE_CONFIG(AnimalsCollectionConfig)
DEFINE_CONFIG(AviaryConfig)
DEFINE_CONFIG(AviaryLevelConfig)
DEFINE_CONFIG(ZooBuildingConfig)
DEFINE_CONFIG(AnimalFeedConfig)
DEFINE_CONFIG(AviaryAnimalRarityDescriptionConfig)
DEFINE_CONFIG(AviaryExchangeAnimalConfig)
