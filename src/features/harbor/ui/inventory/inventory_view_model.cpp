/*
 * Builds a list of stock items from recipe ingredients, the goods of built houses and the
 * available tools, then keeps their counts, order, filter and help panel current. Init creates the
 * items; later updates only read the wallet again, so a newly built house adds its goods only at
 * the next Init. Switching tabs hides items and doesn't destroy them. _selected names the one item
 * whose help panel is open, and CloseItemHelpPanel runs before another is chosen.
 */
#include "features/harbor/ui/inventory/inventory_view_model.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/buildings/houses/house_service.h"
#include "features/buildings/products/product_service.h"
#include "features/harbor/ui/window/harbor_help_view_model.h"
#include "map/search/i_entity_search_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "ui/scrolling/scroll_view_focus_extension.h"
#include "ui/view_models/icon_path.h"
#include "ui/widgets/pointer_event_propagator.h"
#include "ui/widgets/tab_group.h"

DEFINE_COMPONENT(game::InventoryViewModel)
DEFINE_COMPONENT(game::StockItemViewModel)

namespace game {

using namespace engine;

void InventoryViewModel::Construct(IConfigManager& configs, IWallet& wallet, HouseService& houses,
                                   ProductService& products, IEntitySearchService& search, IUiManager& windows,
                                   Container& container) {
    _configs = &configs;
    _wallet = &wallet;
    _houses = &houses;
    _products = &products;
    _search = &search;
    _windows = &windows;
    _container = &container;
}

void InventoryViewModel::Init() {
    // Makes Init repeatable: otherwise a second call would double both the items and the press
    // handler.
    Clear();
    for (IngredientType type : {IngredientType::Product, IngredientType::Goods}) {
        for (const std::string& id : _products->GetCurrentAndPreviousIngredients(type)) {
            // Two recipes may list the same product.
            if (std::ranges::none_of(_items, [&](const auto& item) { return item->ResourceId == id; }))
                AddItem(id, Tab::Ingredients);
        }
    }
    const std::vector<std::string> built = _houses->GetBuiltHouses();
    for (const GoodsConfig* goods : _configs->Get<GoodsConfig>()) {
        // One built house that lists the goods is enough. Goods made by two houses still get a
        // single item, because the loop runs over goods and not over houses.
        auto makesIt = [&](const std::string& house) {
            return std::ranges::count(_houses->GetHouseConfig(house)->Goods, goods->Id) > 0;
        };
        if (std::ranges::any_of(built, makesIt)) AddItem(goods->Id, Tab::Goods);
    }
    for (const std::string& id : _products->GetAvailableTools()) AddItem(id, Tab::Tools);

    UpdateResourcesCount();
    SelectTab(Tab::All);
    // A press outside the selected item closes its panel. A press on that item must not:
    // ItemClickHandler would then find nothing selected and open the panel again instead of
    // closing it.
    _propagator->ProcessedEvent.Add(*this, [this](Object& pressed) {
        if (pressed.GetAbove<StockItemViewModel>() != _selected.Get()) CloseItemHelpPanel();
    });
}

void InventoryViewModel::Clear() {
    _propagator->ProcessedEvent.RemoveAllOf(*this);
    _itemsParent->DestroyChildren();
    _items.clear();
}

void InventoryViewModel::AddItem(const std::string& id, Tab tab) {
    auto& item = _itemTemplate->CopyAs<StockItemViewModel>({.Parent = _itemsParent.Get(), .Injector = _container});
    item.Owner().Name = item.ResourceId = id;
    item.Panel = *this;
    item.Tab = tab;
    item.ResourceIcon = IconPathOf(*_configs, id);
    _items.push_back(item);
}

void InventoryViewModel::UpdateResourcesCount() {
    for (const auto& item : _items) {
        item->ResourceCount = _wallet->GetCurrencyAmount(item->ResourceId);
        item->IsAvailable = *item->ResourceCount > 0;
    }
    // Sorts a copy, because _items keeps creation order and that order breaks ties. Items A, B, C
    // with counts 2, 5, 5 give B, C, A, and moving each to last in turn leaves them in just that
    // order.
    auto sorted = _items;
    std::ranges::stable_sort(sorted, std::greater(), [](const auto& item) { return *item->ResourceCount; });
    for (const auto& item : sorted) item->Owner().MoveToLast();
}

void InventoryViewModel::SelectTab(Tab tab) {
    for (const auto& item : _items) item->Owner().SetActive(tab == Tab::All || item->Tab == tab);
    _tabs->SelectTab(static_cast<int>(tab));
    // A focus scroll still running would pull the list away from the position set next.
    _scrolling.Kill();
    _scroll->SetNormalizedPosition({0, 1});
    CloseItemHelpPanel();
}

void InventoryViewModel::ItemClickHandler(StockItemViewModel& item) {
    // Read before closing, because CloseItemHelpPanel clears _selected. A second click on the open
    // item therefore only closes it.
    const bool wasSelected = _selected.Get() == &item;
    CloseItemHelpPanel();
    if (wasSelected) return;
    _scrolling.Kill();
    _scrolling = ScrollViewFocusExtension::AnimatedScroll(*_scroll, item.Owner(), _scrollSpeed);
    item.HelpPanelActive = true;
    _selected = item;
}

Task<> InventoryViewModel::SearchItem(const StockItemViewModel& item) {
    // Tools are not searched for; they lead to the main page of the harbor help, and this window
    // stays open.
    if (item.Tab == Tab::Tools) return OpenHarborHelp(*_windows, HarborPanels::Main);
    _search->SearchEntity(item.ResourceId);
    Owner().GetAbove<UiWindowBase>()->Close();
    return DoneTask();
}

void InventoryViewModel::CloseItemHelpPanel() {
    if (_selected) _selected->HelpPanelActive = false;
    _selected = nullptr;
}

}  // namespace game
