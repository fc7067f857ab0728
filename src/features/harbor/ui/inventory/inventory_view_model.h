/*
 * Declares a stock list and its rows, which refer to each other: the list holds its rows, and each
 * row passes clicks and help requests back through Panel. The rows keep only display values, while
 * the list fills them and decides which are visible. The set of rows changes in Init and Clear,
 * whereas the amounts are also read again whenever the list is enabled.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/motion/tween.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Container;
class ScrollView;
}  // namespace engine

namespace game {

class HouseService;
class IConfigManager;
class IEntitySearchService;
class IUiManager;
class IWallet;
class StockItemViewModel;
class PointerEventPropagator;
class ProductService;
class TabGroup;

// How much the player holds of every ingredient, goods and tool. A page of the harbor's and of the orders window.
class InventoryViewModel final : public ViewModelBehaviour {
public:
    // The order matters: SelectTab casts the value to the index of a tab, so Goods is tab 2. All
    // is a filter and not a group, and Init gives each item one of the other three.
    enum class Tab { All, Ingredients, Goods, Tools };

    void Construct(IConfigManager& configs, IWallet& wallet, HouseService& houses, ProductService& products,
                   IEntitySearchService& search, IUiManager& windows, engine::Container& container);

    // Needs Construct first. It may be called again, since it begins with Clear.
    void Init();
    void Clear();
    // What there is most of comes first.
    void UpdateResourcesCount();
    void SelectTab(Tab tab);
    void ItemClickHandler(StockItemViewModel& item);
    engine::Task<> SearchItem(const StockItemViewModel& item);
    void CloseItemHelpPanel();

    void ShowAll() { SelectTab(Tab::All); }
    void ShowIngredients() { SelectTab(Tab::Ingredients); }
    void ShowGoods() { SelectTab(Tab::Goods); }
    void ShowTools() { SelectTab(Tab::Tools); }

    BOUND(ShowAll, ShowIngredients, ShowGoods, ShowTools, CloseItemHelpPanel)
    RECORD_FROM(ViewModelBehaviour, InventoryViewModel, _itemTemplate, _scroll, _itemsParent, _tabs, _propagator,
                _scrollSpeed)

private:
    // Stock can change while the list is hidden. Before Init this does nothing, as there are no
    // items to loop over.
    void OnEnabled() override { UpdateResourcesCount(); }
    void AddItem(const std::string& id, Tab tab);

    engine::TemplateRef _itemTemplate;
    engine::Ref<engine::ScrollView> _scroll;
    engine::Ref<engine::Object> _itemsParent;
    engine::Ref<TabGroup> _tabs;
    engine::Ref<PointerEventPropagator> _propagator;
    float _scrollSpeed = 1;

    IConfigManager* _configs = nullptr;
    IWallet* _wallet = nullptr;
    HouseService* _houses = nullptr;
    ProductService* _products = nullptr;
    IEntitySearchService* _search = nullptr;
    IUiManager* _windows = nullptr;
    engine::Container* _container = nullptr;
    std::vector<engine::Ref<StockItemViewModel>> _items;  // in the order in which they were made
    // Null while no help panel is open.
    engine::Ref<StockItemViewModel> _selected;
    // Kept so that a tab switch or another click can stop the scroll under way.
    engine::Tween _scrolling;
};

class StockItemViewModel final : public ViewModelBehaviour {
public:
    engine::Ref<InventoryViewModel> Panel;
    InventoryViewModel::Tab Tab = InventoryViewModel::Tab::All;
    // The key for the wallet amount, the icon and the map search alike.
    std::string ResourceId;
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<int> ResourceCount{this};
    // Derived from ResourceCount in UpdateResourcesCount, so the two must be written together.
    engine::Property<bool> IsAvailable{this};
    engine::Property<bool> HelpPanelActive{this};

    // Panel must be set before a click arrives; AddItem does so right after making the copy.
    void OnClick() { Panel->ItemClickHandler(*this); }
    engine::Task<> ShowHelp() { return Panel->SearchItem(*this); }

    BOUND(ResourceIcon, ResourceCount, IsAvailable, HelpPanelActive, OnClick, ShowHelp)
    RECORD_FROM(ViewModelBehaviour, StockItemViewModel)
};

}  // namespace game
