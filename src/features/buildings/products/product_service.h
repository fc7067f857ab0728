#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/container/injected.h"
#include "features/buildings/i_product_service.h"
#include "save/config/entities/source_configs.h"

namespace game {

class EntityChainService;
class GameEntity;
class GameState;
class IConfigManager;
class IProductSourceHighlight;
class MapLevelDataProvider;
struct EntityChain;

// All products and tools. It stores no lists, because others need it while the configs are still loading.
class ProductService final : public IProductService {
public:
    using Ids = std::vector<std::string>;

    ProductService(IConfigManager& configs, EntityChainService& chains, GameState& state,
                   MapLevelDataProvider& mapLevel, engine::Lazy<IProductSourceHighlight> highlight)
        : _configs(configs), _chains(chains), _state(state), _mapLevel(mapLevel), _highlight(highlight) {}

    // The last item in each chain is the product.
    std::vector<const EntityChain*> AllProductChains() const;
    Ids GetAllIngredients() const override;
    bool IsIngredient(std::string_view id) const { return ChainOf(id) != nullptr; }
    Ids GetAllTools() const override;
    // Empty until the harbor is open.
    Ids GetAvailableTools() const;

    // The type is a bit mask, so sources of the type All are included for both types.
    Ids GetIngredients(IngredientType type) const;
    Ids GetCurrentAndPreviousIngredients(IngredientType type) const;
    Ids GetCurrentIngredients(IngredientType type) const override;
    std::vector<const EntityChain*> GetCurrentProductSourceChains(IngredientType type) const override;
    std::string GetProductPartPrefix(std::string_view productId) const override;

    void HighlightAvailableEntities(bool isOn) override;
    // Whether the source is growing its next harvest.
    static bool SuitableEntity(const GameEntity& entity);

private:
    Ids ProductsOf(IngredientType type, engine::FunctionRef<bool(const ProductSourceConfig&)> accepts) const;
    bool IsReached(const ProductSourceConfig& source) const;
    const EntityChain* ChainOf(std::string_view productId) const;

    IConfigManager& _configs;
    EntityChainService& _chains;
    GameState& _state;
    MapLevelDataProvider& _mapLevel;
    engine::Lazy<IProductSourceHighlight> _highlight;
};

}  // namespace game
