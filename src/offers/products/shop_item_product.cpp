#include "offers/products/shop_item_product.h"

#include "economy/commands/add_rewards_command.h"
#include "economy/reward_objects/active_reward_object.h"
#include "framework/commands/i_commands_processor.h"
#include "save/config/world/shop_configs.h"

namespace game {

using namespace engine;

ShopItemProduct::ShopItemProduct(const PurchasesShopItemConfig& config, ICommandsProcessor& commands, GameState& state)
    : GameProduct(config.Id), ItemConfig(config), _commands(commands), _state(state) {}

Task<> ShopItemProduct::AddReward() {
    AddRewardsCommand grant(ItemConfig.ResourceIDs, ItemConfig.ResourceValues,
                            {true, Id, "purchases_shop_buy_item", "purchases_shop_popup"});
    co_await _commands.Execute(std::move(grant));
    ShowActiveRewardObject(_state);
}

}  // namespace game
