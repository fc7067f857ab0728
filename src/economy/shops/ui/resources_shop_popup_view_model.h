#pragma once

#include <string>
#include <vector>

#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "framework/utils/time_info.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Container;
class ScrollView;
}  // namespace engine

namespace game {

class DecoratingWindows;
class EntityChainService;
class GameState;
class IConfigManager;
class IEventProvider;
class IShopWindows;
class IToasts;
class ITutorialHelper;
class IUiManager;
class MapLevelDataProvider;
class ResourcesShopCardViewModel;
class ResourcesShopService;
class RewardAnimationHelper;
class RewardObjectUIController;
class ShopItemInfoWindows;
class ShopTabItemViewModel;
class TutorialMarker;
struct ResourcesShopItemData;

// The stall. Board items that the player buys are collected in its gift, which drops onto the board when the window
// closes.
class ResourcesShopPopupViewModel final : public AnimatedWindowBase, public engine::IUpdated {
public:
    engine::Property<bool> IsWithRefreshPanel{this};
    engine::Property<TimeInfo> RefreshTime{this};
    engine::Property<std::string> RefreshCurrencyIcon{this};
    engine::Property<int> RefreshCurrencyValue{this};
    engine::Property<bool> IsBoostersTab{this};
    engine::Property<std::string> SelectedTab{this};
    engine::Property<std::string> TabDescription{this};

    void Construct(engine::Container& container, ResourcesShopService& shop, IConfigManager& configs,
                   EntityChainService& chains, MapLevelDataProvider& mapLevel, IEventProvider& events,
                   RewardAnimationHelper& flights, IUiManager& windows, IShopWindows& shops, ShopItemInfoWindows& info,
                   IToasts& toasts, DecoratingWindows& looks, GameState& state, ITutorialHelper& hands);

    void Init(bool selectSoftCurrencyTab);
    // These select the first and the last tab, even if it is hidden.
    void SelectSoftCurrencyTab();
    void SelectSpecialTab();
    // Opens the item's tab, and scrolls to its card. With isToTake, a hand points at the button.
    void SelectWare(const std::string& itemId, bool isToTake);
    engine::Task<> RefreshButtonClick();
    // Call this when the player has accepted the price.
    void PayForRefresh();
    void OnUpdate() override;

    // ---- for tutorials
    const std::vector<engine::Ref<ShopTabItemViewModel>>& TabItems() const { return _tabs; }
    engine::ScrollView& CurrentScroll() const;
    // The card on the selected tab; null when there is none.
    ResourcesShopCardViewModel* GetItem(std::string_view itemId) const;

    BOUND(IsWithRefreshPanel, RefreshTime, RefreshCurrencyIcon, RefreshCurrencyValue, IsBoostersTab, SelectedTab,
          TabDescription, RefreshButtonClick)
    RECORD_FROM(AnimatedWindowBase, ResourcesShopPopupViewModel, _tabTemplate, _boostersTabTemplate, _tabsParent,
                _itemsScroll, _boostersScroll, _cardTemplate, _boostersCardTemplate, _boostersTabId, _gift)

private:
    void OnBeforeClose() override;

    void BuildTabs();
    void BuildCards();
    void UpdateTabVisibility();
    void UpdateCardStates();
    void SelectTab(const std::string& tabId);
    // With null it scrolls to the top.
    void ScrollTo(const ResourcesShopItemData* item);
    // False while the window closes, and when its cards are out of date.
    bool IsServing() const;
    engine::Task<> Buy(engine::Ref<ResourcesShopCardViewModel> card);
    void LeadToCurrency(const std::string& currencyId);

    engine::TemplateRef _tabTemplate, _boostersTabTemplate, _cardTemplate, _boostersCardTemplate;
    engine::Ref<engine::Object> _tabsParent;
    engine::Ref<engine::ScrollView> _itemsScroll, _boostersScroll;
    std::string _boostersTabId;
    engine::Ref<RewardObjectUIController> _gift;

    engine::Container* _container = nullptr;
    ResourcesShopService* _shop = nullptr;
    IConfigManager* _configs = nullptr;
    EntityChainService* _chains = nullptr;
    MapLevelDataProvider* _mapLevel = nullptr;
    IEventProvider* _events = nullptr;
    RewardAnimationHelper* _flights = nullptr;
    IUiManager* _windows = nullptr;
    IShopWindows* _shops = nullptr;
    ShopItemInfoWindows* _info = nullptr;
    IToasts* _toasts = nullptr;
    DecoratingWindows* _looks = nullptr;
    const GameState* _state = nullptr;
    ITutorialHelper* _hands = nullptr;

    std::string _levelId;  // the map and stock when the cards were created
    int _stockNumber = -1;
    std::vector<engine::Ref<ShopTabItemViewModel>> _tabs;
    std::vector<engine::Ref<ResourcesShopCardViewModel>> _cards;
    engine::Ref<TutorialMarker> _hand;  // points at the item for which the player was sent here
    bool _isBuying = false;
};

}  // namespace game
