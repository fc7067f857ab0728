/*
 * Completes board records after loading and tells which kind of entity a record gives.
 * ConfigManager::Load calls PostParse on the records once the tables are in place, so later
 * readers see the corrected footprint. EntityTypeOf can be called at any time, because it looks
 * only at the class of the record and not at its fields. The headers of the entity configs are
 * included because typeid needs complete classes.
 */
#include "save/config/entities/game_entity_config.h"

#include <typeindex>
#include <unordered_map>

#include "save/config/entities/building_configs.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/entities/zoo_configs.h"

namespace game {

void GameEntityConfig::PostParse(const ConfigsById&) {
    // Only a footprint with both sides at 0 counts as not given: 0 by 0 becomes 1 by 1, while 2 by
    // 3 or 0 by 2 stays as it is. A second run changes nothing, so a record that is loaded again
    // keeps its size.
    if (SizeX == 0 && SizeY == 0) SizeX = SizeY = 1;
}

std::optional<EntityType> EntityTypeOf(const GameEntityConfig& config) {
    // Built once, on the first call. The keys are exact classes, so a new derived class needs a
    // row of its own and doesn't fall back on that of its base. The type can't be worked out from
    // the class name either: TwistedGeneratorConfig gives TwistedParkSource, and
    // RandomSourceGeneratorConfig gives StaticRandomSourceGenerator.
    static const std::unordered_map<std::type_index, EntityType> types = {
        {typeid(StubConfig), EntityType::Stub},
        {typeid(CollectableConfig), EntityType::Collectable},
        {typeid(ResourceSourceConfig), EntityType::ResourceSource},
        {typeid(ProductSourceConfig), EntityType::ProductResourceSource},
        {typeid(SourceGeneratorConfig), EntityType::SourceGenerator},
        {typeid(CharacterConfig), EntityType::Character},
        {typeid(CollectionConfig), EntityType::Collection},
        {typeid(SuperWorkerConfig), EntityType::Builder},
        {typeid(HouseConfig), EntityType::House},
        {typeid(StaticResourceSourceConfig), EntityType::StaticResourceSource},
        {typeid(FixedCollectionConfig), EntityType::FixedCollection},
        {typeid(UniversalMergeEntityConfig), EntityType::UniversalMerge},
        {typeid(BoosterConfig), EntityType::Booster},
        {typeid(AviaryConfig), EntityType::Aviary},
        {typeid(HarborConfig), EntityType::Harbor},
        {typeid(AnimalConfig), EntityType::Animal},
        {typeid(AnimalsCollectionConfig), EntityType::AnimalsCollection},
        {typeid(ZooBuildingConfig), EntityType::ZooBuilding},
        {typeid(AutoCollectableConfig), EntityType::AutoCollectable},
        {typeid(GoodsConfig), EntityType::Goods},
        {typeid(ProductSourceGeneratorConfig), EntityType::ProductSourceGenerator},
        {typeid(ToolConfig), EntityType::Tool},
        {typeid(AuxiliaryToolConfig), EntityType::AuxiliaryTool},
        {typeid(ChoiceCollectionConfig), EntityType::ChoiceCollection},
        {typeid(SelectionCollectionConcreteConfig), EntityType::SelectionCollection},
        {typeid(TwistedHealingItemConfig), EntityType::TwistedHealingItem},
        {typeid(TwistedGeneratorConfig), EntityType::TwistedParkSource},
        {typeid(MainLiveOpsResourceSourceConfig), EntityType::LiveOpsResourceSource},
        {typeid(MainLiveOpsSourceGeneratorConfig), EntityType::LiveOpsSourceGenerator},
        {typeid(MainLiveOpsCollectionSourceConfig), EntityType::LiveOpsCollectionSource},
        {typeid(StaticSourceGeneratorConfig), EntityType::StaticSourceGenerator},
        {typeid(AreaLockingResourceSourceConfig), EntityType::AreaLockingResourceSource},
        {typeid(StaticObjectConfig), EntityType::StaticObject},
        {typeid(RandomSourceGeneratorConfig), EntityType::StaticRandomSourceGenerator},
        {typeid(IslandFlagConfig), EntityType::IslandFlag},
        {typeid(EnergyGeneratorConfig), EntityType::EnergyGenerator},
        {typeid(HealingItemCollectionConfig), EntityType::TwistedHealingItemCollection},
    };
    // GameEntityConfig has virtual methods, so typeid on the reference gives the class of the
    // actual object: a HouseConfig passed as its base is still found as HouseConfig.
    auto found = types.find(typeid(config));
    // Reached by records such as PaidIslandConfig or a plain GeneratorConfig, which have no row.
    // Callers have to test the result before they use it.
    if (found == types.end()) return std::nullopt;
    return found->second;
}

}  // namespace game
