#pragma once

#include <functional>
#include <string>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "engine/tasks/task.h"
#include "features/buildings/characters/ui/orders/order_items.h"
#include "framework/rewards/reward_entry.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class CharacterProductService;
class IBattlePassService;
class IConfigManager;
class IEntitySearchService;
class IEventRouter;
class IShopWindows;
class IWallet;
class UILayerService;

enum class BuyIngredientsState { IngredientsState, ProductState, BattlePassState, LotteryState };
ENUM_NAMES(BuyIngredientsState, IngredientsState, ProductState, BattlePassState, LotteryState)

// Sells the ingredients that the player lacks for something, and then continues with that. It can also show where he
// gets them for free. Open it only when something is missing.
class BuyIngredientsPopupViewModel : public AnimatedWindowBase {
public:
    using Callback = std::function<void()>;

    engine::ObservableList<OrderItemRewardViewModel> Ingredients;
    engine::Property<BuyIngredientsState> CurrentState{this};
    engine::Property<std::string> CurrencyIcon{this};
    engine::Property<int> CurrencyCount{this};
    engine::Property<std::string> MainItemIcon{this};
    engine::Property<int> MainItemCount{this};

    bool IsProduct() const { return *CurrentState == BuyIngredientsState::IngredientsState; }
    bool IsGoods() const { return *CurrentState == BuyIngredientsState::ProductState; }
    bool IsBpProduct() const { return *CurrentState == BuyIngredientsState::BattlePassState; }
    bool IsLotteryGoods() const { return *CurrentState == BuyIngredientsState::LotteryState; }
    bool CanBeGathered() const { return IsProduct() || IsGoods(); }
    bool NeedAlternativeButton() const { return IsLotteryGoods(); }

    void Construct(IConfigManager& configs, IWallet& wallet, CharacterProductService& products,
                   IBattlePassService& battlePasses, IEventRouter& events, IShopWindows& shops,
                   IEntitySearchService& search, UILayerService& layers) {
        _configs = &configs;
        _wallet = &wallet;
        _products = &products;
        _battlePasses = &battlePasses;
        _events = &events;
        _shops = &shops;
        _search = &search;
        _layers = &layers;
    }

    // Offers what is missing for an order.
    void InitWithProduct(const std::string& productId, Callback callback);
    // Offers what the player lacks to have this many.
    void InitWithIngredients(const std::string& ingredientId, int count, Callback callback);
    void InitWithResources(const RewardEntries& resources, const std::string& goodsId, Callback callback,
                           bool buyAllResources);
    void InitWithBattlePassRewards(const std::string& battlePassId, const RewardEntries& rewards, int priceValue,
                                   const std::string& priceCurrency, Callback callback);
    void InitWithLotteryRewards(const RewardEntry& reward, Callback callback);

    engine::Task<> BuyButtonClick();
    void Find();
    void OKButtonClick();
    void OnAlternativeButtonClick() { Close(); }

    BOUND(Ingredients, CurrentState, CurrencyIcon, CurrencyCount, MainItemIcon, MainItemCount, IsProduct, IsGoods,
          IsBpProduct, IsLotteryGoods, CanBeGathered, NeedAlternativeButton, BuyButtonClick, Find, OKButtonClick,
          OnAlternativeButtonClick)
    RECORD_FROM(AnimatedWindowBase, BuyIngredientsPopupViewModel)

private:
    void OnWindowClose() override { _callback = nullptr; }
    void Begin(BuyIngredientsState state, Callback callback);
    void Require(const std::string& id, int amount);
    void OfferMissing(const RewardEntries& needed, bool countsHeld, const std::string& itemId);
    void CreateVisual(RewardEntry price);
    void Finish();

    IConfigManager* _configs = nullptr;
    IWallet* _wallet = nullptr;
    CharacterProductService* _products = nullptr;
    IBattlePassService* _battlePasses = nullptr;
    IEventRouter* _events = nullptr;
    IShopWindows* _shops = nullptr;
    IEntitySearchService* _search = nullptr;
    UILayerService* _layers = nullptr;
    Callback _callback;
    std::string _itemId;  // what the ingredients are for
    RewardEntry _price;
    RewardEntries _requiredIngredients;
    bool _isBought = false;
};

}  // namespace game
