/*
 * Registers the view models of the orders window's lists, and holds the one routine that turns
 * reward entries into picture-and-amount items.
 */
#include "features/buildings/characters/ui/orders/order_items.h"

#include "engine/binding/define_bound.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/i_config_manager.h"
#include "ui/switchers/state_switchers.h"
#include "ui/view_models/icon_path.h"

namespace game {
using OrderIngredientStateSwitcher = BaseStateSwitcher<OrderIngredientStatus>;
}

DEFINE_COMPONENT(game::OrderIngredientStateSwitcher)
DEFINE_VIEW_MODEL(game::OrderItemRewardViewModel)
DEFINE_VIEW_MODEL(game::OrderItemViewModel)
DEFINE_VIEW_MODEL(game::OrderIngredientItemViewModel)
DEFINE_VIEW_MODEL(game::RecipeItemViewModel)

namespace game {

using namespace engine;

// Replaces the content of the list instead of adding to it, so a repeated call gives no
// duplicates, and empty entries leave an empty list. Entries keep their order and are not merged:
// two with the same id give two items.
void ShowAmounts(ObservableList<OrderItemRewardViewModel>& list, const RewardEntries& entries,
                 const IConfigManager& configs) {
    list.Clear();
    for (const RewardEntry& entry : entries) {
        OrderItemRewardViewModel& item = list.Add();
        item.ResourceID = entry.ResourceID;
        item.ResourceIcon = IconPathOf(configs, entry.ResourceID);
        item.ResourceAmount = entry.Amount;
    }
}

}  // namespace game
