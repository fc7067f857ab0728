#pragma once

#include <string>

namespace game {

// Lets a tutorial set the price of missing ingredients.
class IIngredientsPriceOverrider {
public:
    virtual ~IIngredientsPriceOverrider() = default;
    virtual void OverridePrice(std::string currencyId, int value) = 0;
    virtual void ClearPriceOverride() = 0;
};

}  // namespace game
