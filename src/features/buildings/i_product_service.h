#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace game {

struct EntityChain;
enum class IngredientType;

// The products that orders need, and the sources that give them.
class IProductService {
public:
    virtual ~IProductService() = default;

    virtual std::vector<std::string> GetAllIngredients() const = 0;
    virtual std::vector<std::string> GetAllTools() const = 0;
    // The first function returns what the player can produce at his level on this map, the second their chains, in the
    // same order.
    virtual std::vector<std::string> GetCurrentIngredients(IngredientType type) const = 0;
    virtual std::vector<const EntityChain*> GetCurrentProductSourceChains(IngredientType type) const = 0;
    // What the ids in the chain of this product begin with.
    virtual std::string GetProductPartPrefix(std::string_view productId) const = 0;
    // Highlights the sources on which a cooldown booster can be used.
    virtual void HighlightAvailableEntities(bool isOn) = 0;
};

}  // namespace game
