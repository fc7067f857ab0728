#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace game {

struct EntityChain;
enum class IngredientType;

// The products that orders are made of, and their sources.
class IProductService {
public:
    virtual ~IProductService() = default;

    virtual std::vector<std::string> GetAllIngredients() const = 0;
    virtual std::vector<std::string> GetAllTools() const = 0;
    // Those that the player can produce at this level on this map, and their chains in the same order.
    virtual std::vector<std::string> GetCurrentIngredients(IngredientType type) const = 0;
    virtual std::vector<const EntityChain*> GetCurrentProductSourceChains(IngredientType type) const = 0;
    // What the ids in the product's chain begin with.
    virtual std::string GetProductPartPrefix(std::string_view productId) const = 0;
    // Lights the sources that a cooldown booster can serve.
    virtual void HighlightAvailableEntities(bool isOn) = 0;
};

}  // namespace game
