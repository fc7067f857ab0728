#include "economy/shops/ui/resources_shop_popup_view_model.h"

#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "economy/shops/i_shop_windows.h"
#include "economy/shops/resources_shop_service.h"
#include "economy/shops/ui/resources_shop_popups.h"
#include "economy/shops/ui/shop_cards.h"
#include "economy/shops/ui/shop_item_info_windows.h"
#include "engine/scene/define_component.h"
#include "engine/scene/template.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/buildings/decorating/ui/decorating_windows.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/player_configs.h"
#include "save/config/world/shop_configs.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/i_tutorial_helper.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/scrolling/scroll_view_focus_extension.h"
#include "ui/view_models/icon_path.h"
#include "ui/view_models/shown_time.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::ResourcesShopPopupViewModel)

namespace game {

using namespace engine;

void ResourcesShopPopupViewModel::Construct(Container& container, ResourcesShopService& shop, IConfigManager& configs,
                                            EntityChainService& chains, MapLevelDataProvider& mapLevel,
                                            IEventProvider& events, RewardAnimationHelper& flights, IUiManager& windows,
                                            IShopWindows& shops, ShopItemInfoWindows& info, IToasts& toasts,
                                            DecoratingWindows& looks, GameState& state, ITutorialHelper& hands) {
    _container = &container;
    _shop = &shop;
    _configs = &configs;
    _chains = &chains;
    _mapLevel = &mapLevel;
    _events = &events;
    _flights = &flights;
    _windows = &windows;
    _shops = &shops;
    _info = &info;
    _toasts = &toasts;
    _looks = &looks;
    _state = &state;
    _hands = &hands;
}

void ResourcesShopPopupViewModel::Init(bool selectSoftCurrencyTab) {
    _isBuying = false;
    _shop->ItemsUpdated.RemoveAllOf(*this);
    _shop->TryRefreshItemsAtFirstView();
    _shop->FillNewShelves();
    _shop->ItemsUpdated.Add(*this, [this] {
        if (_levelId != _mapLevel->Data->LevelId) return;
        BuildCards();
        UpdateCardStates();
        SelectTab(*SelectedTab);
    });

    bool isBuilt = _levelId == _mapLevel->Data->LevelId && _stockNumber == _shop->StockNumber();
    if (!isBuilt) {
        _levelId = _mapLevel->Data->LevelId;
        BuildTabs();
        BuildCards();
    }
    UpdateTabVisibility();
    UpdateCardStates();
    if (!isBuilt) {
        auto visible = std::ranges::find_if(_tabs, [](const auto& tab) { return *tab->IsVisible; });
        SelectedTab = (visible == _tabs.end() ? _tabs.at(0) : *visible)->Tab;
    }
    SelectTab(selectSoftCurrencyTab ? _tabs.at(0)->Tab : *SelectedTab);
}

void ResourcesShopPopupViewModel::OnUpdate() {
    RefreshTime = TimeInfo{_shop->RefreshTime(), WholeSecondsLeft(_shop->GetRefreshTimeLeft())};
}

void ResourcesShopPopupViewModel::OnBeforeClose() {
    if (_gift->RewardObject()) _gift->SpawnWorldRewardsAndDestroy();
    _shop->RewardObject = nullptr;
    _shop->ItemsUpdated.RemoveAllOf(*this);
}

// ---- tabs and cards

void ResourcesShopPopupViewModel::BuildTabs() {
    _tabs.clear();
    _tabsParent->DestroyChildren();
    for (const ResourcesShopTabConfig* config : _shop->GetTabsConfigs()) {
        const TemplateRef& source = config->Id == _boostersTabId ? _boostersTabTemplate : _tabTemplate;
        auto& tab = source->CopyAs<ShopTabItemViewModel>({.Parent = _tabsParent.Get(), .Injector = _container});
        tab.Owner().Name = tab.Tab = config->Id;
        tab.Title = config->Name;
        tab.Clicked.Add(*this, [this, config] {
            if (IsServing()) SelectTab(config->Id);
        });
        _tabs.emplace_back(tab);
    }
    RefreshCurrencyIcon = IconPathOf(*_configs, _shop->RefreshCostCurrency());
    RefreshCurrencyValue = _shop->RefreshCostValue();
}

void ResourcesShopPopupViewModel::BuildCards() {
    _stockNumber = _shop->StockNumber();
    for (const auto& card : _cards) card->Owner().Destroy();
    _cards.clear();
    for (const ResourcesShopItemData* item : _shop->GetItemsData()) {
        bool isBooster = _shop->GetItemConfig(item->Id)->Tab == _boostersTabId;
        Object& shelf = (isBooster ? _boostersScroll : _itemsScroll)->Content->Owner();
        auto& card = (isBooster ? _boostersCardTemplate : _cardTemplate)
                         ->CopyAs<ResourcesShopCardViewModel>({.Parent = &shelf, .Injector = _container});
        card.Init(_cards.size());
        card.GetButtonClicked.Add(*this, [this, &card] { Buy(card).Forget(); });
        card.InfoButtonClicked.Add(*this, [this, &card] {
            if (IsServing()) _info->Show(card.Data()).Forget();
        });
        _cards.emplace_back(card);
    }
}

void ResourcesShopPopupViewModel::UpdateTabVisibility() {
    for (const auto& tab : _tabs) {
        const ResourcesShopTabConfig& config = *_shop->GetTabConfig(tab->Tab);
        const std::string& seller = config.EntityIdExploredToShow;
        // a building site also counts as explored, so its building must be checked
        const EntityPtr stand = FirstWithId(*_state, seller);
        const bool isThere =
            !stand || stand->Type != EntityType::ZooBuilding || stand->Get<BuildingComponent>().IsBuilt;
        const bool isExplored = seller.empty() || _chains->IsEntityExplored(seller);
        tab->IsVisible = isExplored && isThere && _mapLevel->Data->Level >= config.MinLevel;
    }
}

void ResourcesShopPopupViewModel::UpdateCardStates() {
    for (const auto& tab : _tabs) tab->IsWithMarker = _shop->GetFreeItem(tab->Tab) != nullptr;
    for (const auto& card : _cards) card->UpdateState();
}

void ResourcesShopPopupViewModel::SelectSoftCurrencyTab() { SelectTab(_tabs.at(0)->Tab); }

void ResourcesShopPopupViewModel::SelectSpecialTab() { SelectTab(_tabs.at(_tabs.size() - 1)->Tab); }

void ResourcesShopPopupViewModel::SelectWare(const std::string& itemId, bool isToTake) {
    const ResourcesShopItemConfig* ware = _shop->GetItemConfig(itemId);
    if (!ware) return;  // the stock has been renewed while the stall was opening
    SelectTab(ware->Tab);
    ScrollTo(_shop->GetItemData(itemId));
    const auto card = std::ranges::find(_cards, itemId, [](const auto& each) { return each->Data().Id; });
    constexpr Vector2 kFromCorner{-60, 60};  // at the end of the button, where the hand doesn't hide the price
    if (!isToTake || card == _cards.end()) return;
    const Vector2 size = Frame::Of((*card)->Owner()).ActualSize();
    _hand = _hands->ShowTempUIMarker((*card)->Owner(), Vector2{size.X, -size.Y} / 2 + kFromCorner, 0);
}

void ResourcesShopPopupViewModel::SelectTab(const std::string& tabId) {
    SelectedTab = tabId;
    for (const auto& tab : _tabs) tab->IsSelected = tab->Tab == tabId;
    for (const auto& card : _cards) card->Owner().SetActive(card->Tab() == tabId);
    const ResourcesShopTabConfig& config = *_shop->GetTabConfig(tabId);
    IsWithRefreshPanel = config.AreItemsRefreshable;
    IsBoostersTab = tabId == _boostersTabId;
    TabDescription = config.Description;
    ScrollTo(_shop->GetFreeItem(tabId));
}

void ResourcesShopPopupViewModel::ScrollTo(const ResourcesShopItemData* item) {
    LayOutNow(Owner());
    auto card = std::ranges::find(_cards, item, [](const auto& each) { return &each->Data(); });
    if (card == _cards.end()) return CurrentScroll().SetNormalizedPosition({0, 1});
    ScrollViewFocusExtension::InstantScroll(CurrentScroll(), (*card)->Owner());
}

ScrollView& ResourcesShopPopupViewModel::CurrentScroll() const {
    return IsBoostersTab ? *_boostersScroll : *_itemsScroll;
}

ResourcesShopCardViewModel* ResourcesShopPopupViewModel::GetItem(std::string_view itemId) const {
    if (!IsServing()) return nullptr;
    for (const auto& card : _cards) {
        if (card->Tab() == *SelectedTab && card->Data().Id == itemId) return card.Get();
    }
    return nullptr;
}

// ---- paying

bool ResourcesShopPopupViewModel::IsServing() const {
    return !IsClosing && _levelId == _mapLevel->Data->LevelId && _stockNumber == _shop->StockNumber();
}

Task<> ResourcesShopPopupViewModel::Buy(Ref<ResourcesShopCardViewModel> card) {
    if (_isBuying || !IsServing() || card->IsSold) co_return;
    Ref<ResourcesShopPopupViewModel> self = this;
    RewardEntry reward = _shop->GetItemReward(card->Data());
    std::string currencyId = _shop->GetItemPrice(card->Data()).ResourceID;
    FlightPoint source = *card->ResourceFlyRoot;

    _isBuying = true;
    bool isBought = false;
    try {
        isBought = co_await _shop->BuyItem(&card->Data());
    } catch (...) {
        if (self) _isBuying = false;
        throw;
    }
    if (!self) co_return;
    _isBuying = false;
    if (!isBought) co_return LeadToCurrency(currencyId);

    if (_hand) _hand->Owner().Destroy();  // otherwise it would ask the player to buy another one
    UpdateCardStates();
    if (const auto* look = _configs->Get<DecorationConfig>(reward.ResourceID)) co_return _looks->PutOn(*look);
    _gift->CacheRewardObject(_shop->RewardObject);
    _flights->PlayRewardClaimAnimation(source, _gift.Get(), reward.ResourceID, reward.Amount);
}

void ResourcesShopPopupViewModel::LeadToCurrency(const std::string& currencyId) {
    if (currencyId == Constants::kSoftCurrencyId) {
        SelectSoftCurrencyTab();
    } else if (currencyId == Constants::kHardCurrencyId) {
        _events->Trigger<NotEnoughResourcesEvent>(currencyId);
        _shops->ShowGemShop(true, ShopOpening::Direct);
    } else {
        _toasts->ShowNotEnoughResourcesBubble(currencyId, false);
    }
}

Task<> ResourcesShopPopupViewModel::RefreshButtonClick() {
    if (!IsServing()) co_return;
    auto question = co_await _windows->ShowInstanceAsync<ResourcesShopConfirmRefreshPopupViewModel>();
    question->Init(*this);
    // If the stock was renewed by itself, the player must not pay for it.
    question->Subject = [this, stock = _stockNumber] {
        return IsServing() && stock == _stockNumber ? Presence::Here : Presence::Gone;
    };
}

void ResourcesShopPopupViewModel::PayForRefresh() {
    if (_shop->RefreshItems(false, false)) return;
    bool isSoft = _shop->RefreshCostCurrency() == Constants::kSoftCurrencyId;
    LeadToCurrency(isSoft ? Constants::kSoftCurrencyId : Constants::kHardCurrencyId);
}

}  // namespace game
