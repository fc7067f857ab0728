/*
 * Declares the view models for shop cards and tab buttons. Configs and stock flow into the
 * properties through Init and UpdateState, and clicks flow out as events, so the cards decide
 * nothing about buying themselves. The owner has to listen to those events and, for a stock card,
 * call Construct, Init and UpdateState in that order.
 */
#pragma once

#include <string>
#include <vector>

#include "save/sections/shop_data.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IConfigManager;
class ResourcesShopService;
class TabAnimator;
struct PurchasesShopItemConfig;

// The common part of the cards in both shops: a picture, or a template instead.
class ShopCardViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> Title{this};
    // The config's own picture, or else the same path as ResourceIcon.
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<int> ResourceAmount{this};
    engine::Ref<engine::Object> ResourceFlyRoot;

    BOUND(Title, Icon, ResourceIcon, ResourceAmount)
    RECORD_FROM(ViewModelBehaviour, ShopCardViewModel, ResourceFlyRoot, _commonIconRoot, _customIconRoot)

protected:
    // With an empty path, it shows Icon.
    void ShowCustomIcon(const std::string& templatePath);

private:
    engine::Ref<engine::Object> _commonIconRoot, _customIconRoot;
};

// A card for one item of the stock. It holds the item's position, not a pointer, and looks the
// item up on each use.
class ResourcesShopCardViewModel final : public ShopCardViewModel {
public:
    engine::Property<int> Limit{this};  // how often it can still be bought
    engine::Property<std::string> CurrencyIcon{this};
    engine::Property<int> CurrencyValue{this};
    engine::Property<bool> IsSold{this};
    // True when the config's limit is 0; the next two are true when it is above 0.
    engine::Property<bool> IsWithResourcesInfo{this};
    engine::Property<bool> IsWithLimitInfo{this};
    engine::Property<bool> IsWithItemAmount{this};
    // False when the price is 0. CurrencyIcon then keeps its previous value.
    engine::Property<bool> IsWithBuyButton{this};
    // Buying and claiming raise the same event, so a listener has to tell a free item by its
    // price.
    engine::Event<> InfoButtonClicked, GetButtonClicked;

    void Construct(ResourcesShopService& shop, IConfigManager& configs);
    // The index of the item in the stock of this map.
    void Init(size_t index);
    // Valid until the stock changes, which also removes the card.
    ResourcesShopItemData& Data() const;
    const std::string& Tab() const { return _tab; }
    // Init doesn't call this, so a new card needs a call too, not only one whose item has changed.
    void UpdateState();

    void InfoButtonClick() { InfoButtonClicked(); }
    void BuyButtonClick() { GetButtonClicked(); }
    void ClaimButtonClick() { GetButtonClicked(); }

    BOUND(Limit, CurrencyIcon, CurrencyValue, IsSold, IsWithResourcesInfo, IsWithLimitInfo, IsWithItemAmount,
          IsWithBuyButton, InfoButtonClick, BuyButtonClick, ClaimButtonClick)
    RECORD_FROM(ShopCardViewModel, ResourcesShopCardViewModel)

private:
    // Null until Construct, which must come before Init, Data and UpdateState.
    ResourcesShopService* _shop = nullptr;
    IConfigManager* _configs = nullptr;
    size_t _index = 0;
    std::string _tab;
};

class PurchasesShopCardViewModel final : public ShopCardViewModel {
public:
    // ResourceAmount halved and rounded down, whatever IsDoubleBonus says: 501 gives 250.
    engine::Property<int> ResourceAmountWithoutBonus{this};
    engine::Property<std::string> AdditionalResourceIcon{this};
    engine::Property<int> AdditionalResourceAmount{this};
    engine::Property<bool> HasAdditionalResource{this};
    engine::Property<bool> IsOnSale{this};
    engine::Property<bool> IsBestBuy{this};
    engine::Property<bool> IsDoubleBonus{this};
    engine::Event<> TakeButtonClicked;

    void Init(const PurchasesShopItemConfig& pack, const IConfigManager& configs);
    void TakeButtonClick() { TakeButtonClicked(); }

    BOUND(ResourceAmountWithoutBonus, AdditionalResourceIcon, AdditionalResourceAmount, HasAdditionalResource, IsOnSale,
          IsBestBuy, IsDoubleBonus, TakeButtonClick)
    RECORD_FROM(ShopCardViewModel, PurchasesShopCardViewModel)
};

class ShopTabItemViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Title{this};
    engine::Property<bool> IsSelected{this};
    engine::Property<bool> IsWithMarker{this};  // something on this tab is free
    engine::Property<bool> IsVisible{this, true};
    engine::Event<> Clicked;
    // Not filled in here; whoever creates the tab has to set it.
    std::string Tab;

    void ItemClick();

    BOUND(Title, IsSelected, IsWithMarker, IsVisible, ItemClick)
    RECORD_FROM(ViewModelBehaviour, ShopTabItemViewModel, _animator)

private:
    engine::Ref<TabAnimator> _animator;  // may be absent
};

}  // namespace game
