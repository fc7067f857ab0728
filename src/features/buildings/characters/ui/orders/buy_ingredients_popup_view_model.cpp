#include "features/buildings/characters/ui/orders/buy_ingredients_popup_view_model.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "economy/shops/i_shop_windows.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/ref.h"
#include "engine/strings/format.h"
#include "features/buildings/characters/character_product_service.h"
#include "features/progression/i_battle_pass_service.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "map/search/i_entity_search_service.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/switchers/state_switchers.h"
#include "ui/view_models/icon_path.h"

namespace game {
using BuyIngredientsPopupStateSwitcher = BaseStateSwitcher<BuyIngredientsState>;
}

DEFINE_COMPONENT(game::BuyIngredientsPopupStateSwitcher)
DEFINE_COMPONENT(game::BuyIngredientsPopupViewModel)

namespace game {

using namespace engine;

void BuyIngredientsPopupViewModel::InitWithProduct(const std::string& productId, Callback callback) {
    const auto* order = _configs->Get<ProductConfig>(productId);
    if (!order) throw std::invalid_argument(Format("\"{0}\" is no ProductConfig.", productId));
    Begin(BuyIngredientsState::IngredientsState, std::move(callback));
    OfferMissing(CombineResources(order->ResourceIDs, order->ResourceValues), true, productId);
}

void BuyIngredientsPopupViewModel::InitWithIngredients(const std::string& ingredientId, int count, Callback callback) {
    InitWithResources({RewardEntry(ingredientId, count)}, ingredientId, std::move(callback), false);
}

void BuyIngredientsPopupViewModel::InitWithResources(const RewardEntries& resources, const std::string& goodsId,
                                                     Callback callback, bool buyAllResources) {
    Begin(BuyIngredientsState::ProductState, std::move(callback));
    OfferMissing(resources, !buyAllResources, goodsId);
}

void BuyIngredientsPopupViewModel::InitWithBattlePassRewards(const std::string& battlePassId,
                                                             const RewardEntries& rewards, int priceValue,
                                                             const std::string& priceCurrency, Callback callback) {
    if (!_battlePasses->TryGetBattlePass(battlePassId))
        return LogError("Failed to get live ops service: " + battlePassId);
    Begin(BuyIngredientsState::BattlePassState, std::move(callback));
    _itemId = battlePassId;
    for (const RewardEntry& reward : rewards) Require(reward.ResourceID, reward.Amount);
    CreateVisual({priceCurrency, priceValue});
}

void BuyIngredientsPopupViewModel::InitWithLotteryRewards(const RewardEntry& reward, Callback callback) {
    Begin(BuyIngredientsState::LotteryState, std::move(callback));
    Ingredients.Clear();
    MainItemIcon = IconPathOf(*_configs, reward.ResourceID);
    MainItemCount = reward.Amount;
}

void BuyIngredientsPopupViewModel::Begin(BuyIngredientsState state, Callback callback) {
    _callback = std::move(callback);
    _requiredIngredients.clear();
    _isBought = false;
    CurrentState = state;
    OnPropertyChanged("IsProduct", "IsGoods", "IsBpProduct", "IsLotteryGoods", "CanBeGathered",
                      "NeedAlternativeButton");
}

void BuyIngredientsPopupViewModel::Require(const std::string& id, int amount) {
    auto earlier = std::ranges::find(_requiredIngredients, id, &RewardEntry::ResourceID);
    (earlier == _requiredIngredients.end() ? _requiredIngredients.emplace_back() : *earlier) = RewardEntry(id, amount);
}

void BuyIngredientsPopupViewModel::OfferMissing(const RewardEntries& needed, bool countsHeld,
                                                const std::string& itemId) {
    _itemId = itemId;
    for (const RewardEntry& entry : needed) {
        const int held = countsHeld ? _wallet->GetCurrencyAmount(entry.ResourceID) : 0;
        if (entry.Amount > held) Require(entry.ResourceID, entry.Amount - held);
    }
    CreateVisual(_products->GetIngredientsPrice(_requiredIngredients));
}

void BuyIngredientsPopupViewModel::CreateVisual(RewardEntry price) {
    _price = std::move(price);
    CurrencyIcon = IconPathOf(*_configs, _price.ResourceID);
    CurrencyCount = _price.Amount;
    ShowAmounts(Ingredients, _requiredIngredients, *_configs);
}

Task<> BuyIngredientsPopupViewModel::BuyButtonClick() {
    if (IsClosing || _isBought) co_return;
    if (!_wallet->HasEnough(_price.ResourceID, _price.Amount)) {
        _events->Trigger<NotEnoughResourcesEvent>(_price.ResourceID);
        _shops->ShowGemShop(true, ShopOpening::Direct);
        co_return;
    }

    _isBought = true;
    Ref<BuyIngredientsPopupViewModel> self = this;
    if (IsBpProduct()) {
        // The pass may have ended while the window was open.
        if (IBattlePassProcessor* pass = _battlePasses->TryGetBattlePass(_itemId))
            co_await pass->RedeemNextReward(_itemId);
    } else if (!IsLotteryGoods()) {
        _products->BuyIngredients(_requiredIngredients, _itemId);
    }
    if (self) Finish();
}

void BuyIngredientsPopupViewModel::Find() {
    if (IsClosing || _requiredIngredients.empty()) return;
    _layers->CloseAll();
    _search->SearchEntity(_requiredIngredients.front().ResourceID);
}

void BuyIngredientsPopupViewModel::OKButtonClick() {
    if (!IsClosing && IsLotteryGoods()) Finish();
}

void BuyIngredientsPopupViewModel::Finish() {
    if (Callback callback = std::exchange(_callback, nullptr)) callback();
    Close();
}

}  // namespace game
