/*
 * Answers which products, tools and source chains exist, and which of them the player's level and
 * map allow now. The queries by ingredient type share one loop over the source configs,
 * ProductsOf, and differ only in the test they pass to it. ChainOf then decides whether an id
 * counts as a product. Results are built anew on each call, so they follow the configs and the
 * level.
 */
#include "features/buildings/products/product_service.h"

#include <algorithm>

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "features/buildings/products/i_product_source_highlight.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

std::vector<const EntityChain*> ProductService::AllProductChains() const {
    std::vector<const EntityChain*> chains;
    for (const EntityChain& chain : _chains.Chains()) {
        if (chain.Type == EntityType::ProductResourceSource) chains.push_back(&chain);
    }
    return chains;
}

ProductService::Ids ProductService::GetAllIngredients() const {
    Ids ids;
    for (const EntityChain* chain : AllProductChains()) ids.push_back(chain->Config->Entities.back());
    return ids;
}

ProductService::Ids ProductService::GetAllTools() const {
    Ids ids;
    for (const ToolConfig* tool : _configs.Get<ToolConfig>()) ids.push_back(tool->Id);
    return ids;
}

ProductService::Ids ProductService::GetAvailableTools() const {
    // A map without a harbor gives the same empty list as a closed harbor.
    EntityPtr harbor = FirstOfType(_state, EntityType::Harbor);
    return harbor && harbor->Get<HarborComponent>().IsOpened ? GetAllTools() : Ids();
}

ProductService::Ids ProductService::GetIngredients(IngredientType type) const {
    return ProductsOf(type, [](const ProductSourceConfig&) { return true; });
}

// Has no upper level limit: a source for levels 5 to 10 still counts here at level 12, but no
// longer in GetCurrentIngredients.
ProductService::Ids ProductService::GetCurrentAndPreviousIngredients(IngredientType type) const {
    return ProductsOf(type, [this](const ProductSourceConfig& source) { return IsReached(source); });
}

ProductService::Ids ProductService::GetCurrentIngredients(IngredientType type) const {
    return ProductsOf(type, [this](const ProductSourceConfig& source) {
        // Both limits are inclusive, so a source for levels 5 to 10 passes at 10 and drops out at
        // 11.
        return IsReached(source) && _mapLevel.Data->Level <= source.MaxPlayerLevel;
    });
}

std::vector<const EntityChain*> ProductService::GetCurrentProductSourceChains(IngredientType type) const {
    std::vector<const EntityChain*> chains;
    // ProductsOf has already dropped ids without a chain, so no null gets into this list.
    for (const std::string& id : GetCurrentIngredients(type)) chains.push_back(ChainOf(id));
    return chains;
}

std::string ProductService::GetProductPartPrefix(std::string_view productId) const {
    const EntityChain* chain = ChainOf(productId);
    if (!chain) return {};
    const std::string& first = chain->Config->Entities.front();
    // Cuts the last two characters, so "abc01" gives "abc". This relies on ids that end in a
    // two-character number.
    return first.substr(0, first.size() - 2);
}

void ProductService::HighlightAvailableEntities(bool isOn) { _highlight->Switch(isOn); }

bool ProductService::SuitableEntity(const GameEntity& entity) {
    const auto* source = entity.Find<ProductSourceComponent>();
    // The timer is read only after the entity has proved to be a source, so other entities can be
    // passed in and give false.
    return source && !source->IsFinished && entity.Get<IUpdatableEntity>().IsActive;
}

ProductService::Ids ProductService::ProductsOf(IngredientType type,
                                               FunctionRef<bool(const ProductSourceConfig&)> accepts) const {
    Ids ids;
    for (const ProductSourceConfig* source : _configs.Get<ProductSourceConfig>()) {
        // A source value of 3 matches a query for 1 or for 2, while 2 against 1 gives 0 and is
        // left out. Two sources with the same product put its id in the list twice.
        bool isOfType = (static_cast<int>(source->IngredientType) & static_cast<int>(type)) != 0;
        // Without a config for its chain and product, a source can't produce.
        if (isOfType && accepts(*source) && ChainOf(source->Product)) ids.push_back(source->Product);
    }
    return ids;
}

bool ProductService::IsReached(const ProductSourceConfig& source) const {
    // A source with an empty map list is never reached.
    return _mapLevel.Data->Level >= source.MinPlayerLevel &&
           std::ranges::count(source.MapIDs, _mapLevel.Data->LevelId) > 0;
}

const EntityChain* ProductService::ChainOf(std::string_view productId) const {
    const EntityChain* chain = _chains.GetChainOfEntity(productId);
    // Only the top of a source chain is a product; for the lower pieces of the same chain the
    // result is null.
    return chain && chain->Type == EntityType::ProductResourceSource && chain->IsTop(productId) ? chain : nullptr;
}

}  // namespace game
