#include "economy/shops/lottery_shop_service.h"

#include <stdexcept>

#include "economy/commands/currency_commands.h"
#include "framework/commands/i_commands_processor.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/shop_configs.h"

namespace game {

using namespace engine;

Task<> LotteryShopService::Exchange(std::string id) {
    const auto* config = _configs.Get<LotteryShopConfig>(id);
    if (!config) throw std::invalid_argument("There is no LotteryShopConfig " + id);
    CurrencyEventData analytics{false, "Lottery_Tickets", "lo_lottery", "lottery_shop"};
    RemoveCurrencyCommand pay(config->PurchaseCurrency, config->RewardPrice, analytics);
    co_await _commands.Execute(std::move(pay));

    analytics.IsAdded = true;
    AddCurrencyCommand grant{config->RewardAmount, config->RewardItem, analytics};
    co_await _commands.Execute(std::move(grant));
}

}  // namespace game
