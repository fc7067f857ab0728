/*
 * Fills the shelf with one entry for each ingredient id that the product service returns, along
 * with the amount in the wallet. The list is rebuilt on each call, so it shows later wallet
 * changes only after another UpdateResourcesCount.
 */
#include "features/buildings/characters/ui/orders/ingredient_shelf.h"

#include <string>

#include "engine/scene/define_component.h"
#include "features/buildings/products/product_service.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"

DEFINE_COMPONENT(game::IngredientShelf)

namespace game {

using namespace engine;

void IngredientShelf::UpdateResourcesCount() {
    RewardEntries stock;
    for (const std::string& id : _products->GetCurrentAndPreviousIngredients(IngredientType::All)) {
        stock.emplace_back(id, _wallet->GetCurrencyAmount(id));
    }
    ShowAmounts(Items, stock, *_configs);
}

}  // namespace game
