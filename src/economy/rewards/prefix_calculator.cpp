#include "economy/rewards/prefix_calculator.h"

#include "board/chains/entity_chain_service.h"
#include "features/animals/i_zoo_service.h"
#include "features/buildings/i_character_service.h"
#include "features/buildings/i_collection_service.h"
#include "features/buildings/i_house_service.h"
#include "features/buildings/i_product_service.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/twisted_park/i_park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/world/chain_configs.h"
#include "simulation/entities/game_entity.h"

namespace game {
namespace {

// The chain's first id without the "_1".
std::string PrefixOf(const EntityChain* chain) {
    if (!chain) return {};
    const std::string& first = chain->Config->Entities.at(0);
    return first.substr(0, first.size() - 2);
}

std::vector<std::string> Joined(std::vector<std::string> first, const std::vector<std::string>& second) {
    first.insert(first.end(), second.begin(), second.end());
    return first;
}

}  // namespace

void PrefixCalculator::Update(PrefixContext& context, const GameEntity* entity) const {
    context.Self = entity ? Describe(*entity) : PrefixContext::Payer();
    context.CharacterPrefix = PrefixOf(_characters.GetCurrentCharacter());
    UpdateHouses(context);
    UpdateIngredients(context);
    UpdateAnimals(context);
    UpdateEvents(context);

    if (entity && entity->Type == EntityType::ProductSourceGenerator) {
        for (auto* kind : {&context.AllIngredients, &context.Products, &context.Goods}) {
            kind->SourceIndices.Fill(kind->Ids.size());
        }
    }
}

PrefixContext::Payer PrefixCalculator::Describe(const GameEntity& entity) const {
    PrefixContext::Payer self;
    switch (entity.Type) {
        case EntityType::ResourceSource:
        case EntityType::StaticResourceSource: {
            const auto& config = entity.ConfigAs<ResourceSourceConfig>();
            self.HouseChainId = config.HouseChainID;
            self.CollectionPrefix = _houses.GetCollectionPrefixFromChain(config.CollectionChainID);
            self.GeneratorPrefix = _houses.GetGeneratorPrefixFromChain(config.GeneratorChainID);
            break;
        }
        case EntityType::ProductResourceSource:
            self.Product = entity.ConfigAs<ProductSourceConfig>().Product;
            self.ProductPartPrefix = _products.GetProductPartPrefix(self.Product);
            break;
        case EntityType::SourceGenerator:
        case EntityType::StaticSourceGenerator: {
            const auto& config = entity.ConfigAs<SourceGeneratorConfig>();
            self.HouseChainId = config.HouseChainID;
            self.GeneratorPrefix = _houses.GetGeneratorPrefixFromChain(config.ChainID);
            break;
        }
        case EntityType::Collection:
        case EntityType::ChoiceCollection: self.HouseChainId = entity.ConfigAs<CollectionConfig>().HouseChainID; break;
        default: break;
    }
    if (!self.HouseChainId.empty()) self.HousePrefix = _houses.GetHousePrefixFromChain(self.HouseChainId);
    return self;
}

void PrefixCalculator::UpdateHouses(PrefixContext& context) const {
    const EntityChain* current = _houses.GetCurrentHouse();
    context.HousePrefix = PrefixOf(current);
    context.IsSubsequentHouse =
        current && !context.Self.HousePrefix.empty() &&
        _houses.GetHouseIndex(current->Config->Id) >= _houses.GetHouseIndex(context.Self.HouseChainId);

    context.ExistingHousePrefixes.clear();
    for (const std::string& houseId : _houses.GetBuiltHouses()) {
        context.ExistingHousePrefixes.push_back(PrefixOf(_chains.GetChainOfEntity(houseId)));
    }
    if (current) context.ExistingHousePrefixes.push_back(context.HousePrefix);

    context.CurrentHouseCollectionPrefix = _collections.GetCurrentHouseCollection();
    context.PreviousHouseCollectionPrefix = _collections.GetPreviousHouseCollection();
}

void PrefixCalculator::UpdateIngredients(PrefixContext& context) const {
    auto update = [this](PrefixContext::Ingredients& kind, IngredientType type) {
        kind.Ids = _products.GetCurrentIngredients(type);
        kind.PartPrefixes.clear();
        for (const EntityChain* chain : _products.GetCurrentProductSourceChains(type)) {
            kind.PartPrefixes.push_back(PrefixOf(chain));
        }
    };
    update(context.Products, IngredientType::Product);
    update(context.Goods, IngredientType::Goods);
    context.AllIngredients.Ids = Joined(context.Products.Ids, context.Goods.Ids);
    context.AllIngredients.PartPrefixes = Joined(context.Products.PartPrefixes, context.Goods.PartPrefixes);
}

void PrefixCalculator::UpdateAnimals(PrefixContext& context) const {
    context.CommonAnimals.Chains = _zoo.GetCommonChains();
    context.RareAnimals.Chains = _zoo.GetRareChains();
    context.EpicAnimals.Chains = _zoo.GetEpicChains();
    context.ShuffleAnimals();
}

void PrefixCalculator::UpdateEvents(PrefixContext& context) const {
    context.MainLiveOpsPrefix = _mainLiveOps.GetMainLiveOpsPrefix();
    bool isHealing = _parkHealing.IsActive();
    context.HealingItemPrefix = isHealing ? _parkVariant.HealingItemPrefix() : "";
    context.HealingItemCollectionPrefix = isHealing ? _parkVariant.HealingItemCollectionPrefix() : "";
}

}  // namespace game
