/*
 * Declares the window of the zoo's book, which joins the tabs, the cards, the large card and the
 * chain view. Construct supplies the services, OnCreated connects the chain view, and Init then
 * fills the window at each opening. The window keeps one selected tab and one selected card, and
 * the other parts are refreshed from these two. The templates, views and colours come from the
 * recorded fields.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/scene/template.h"
#include "features/progression/items_book/ui/book_tab_item_view_model.h"
#include "features/progression/items_book/ui/finds/book_finds_item_view_model.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Container;
class ScrollView;
}  // namespace engine

namespace game {

class BookFindsChainItemViewModel;
class BookFindsChainsViewModel;
class BookFindsPopupAnimator;
class ExplorationRewardActions;
class IEntitySearchService;
class ItemBookService;

// The zoo's book: a card for each animal, and the chain that leads to the selected one.
class BookFindsPopupViewModel final : public AnimatedWindowBase {
public:
    engine::Property<std::string> Counter{this};  // found and all, of the selected tab

    void Construct(engine::Container& container, IConfigManager& configs, ItemBookService& book,
                   ExplorationRewardActions& findRewards, IEntitySearchService& search);
    // Called at each opening; builds all cards anew.
    void Init();
    // Turns the page below the large card; the selection stays as it is.
    void ToggleDescription();
    // Starts the search for the selected animal, then closes the window.
    void FindAnimal();

    BOUND(Counter, ToggleDescription, FindAnimal)
    RECORD_FROM(AnimatedWindowBase, BookFindsPopupViewModel, _animalInfoViewModel, _chainsViewModel, _popupAnimator,
                _tabItemTemplate, _tabItemsRoot, _tabItemsSettings, _itemTemplate, _itemsScrollView, _raritySettings)

private:
    // A tab together with its cards. All tabs' cards share one scroll view, and SelectTab
    // activates only those of the selected tab.
    struct Tab {
        engine::Ref<BookTabItemViewModel> View;
        std::vector<engine::Ref<BookFindsItemViewModel>> Animals;
    };

    void OnCreated() override;
    void CreateTab(const ItemsBookConfig& book);
    // The index has to be that of an existing tab; it isn't checked.
    void SelectTab(size_t index);
    void SelectItem(BookFindsItemViewModel& item);
    // Needs a selected card, which it reads without a check.
    void ShowSelectedAnimal();
    void UpdateCounter();
    void UpdateExploredAnimalMarkers();
    void CollectReward(BookFindsChainItemViewModel& item);
    // A rarity without settings gets the first ones.
    const RaritySettings& LookOf(AnimalRarity rarity) const;

    engine::Ref<BookFindsAnimalInfoViewModel> _animalInfoViewModel;
    engine::Ref<BookFindsChainsViewModel> _chainsViewModel;
    engine::Ref<BookFindsPopupAnimator> _popupAnimator;
    engine::TemplateRef _tabItemTemplate;
    engine::Ref<engine::Object> _tabItemsRoot;
    TabItemSettings _tabItemsSettings;
    engine::TemplateRef _itemTemplate;
    engine::Ref<engine::ScrollView> _itemsScrollView;
    // Needs at least one entry. The first serves both as the fallback for a rarity without
    // settings and as the look of animals not found yet.
    std::vector<RaritySettings> _raritySettings;

    engine::Container* _container = nullptr;
    const IConfigManager* _configs = nullptr;
    const ItemBookService* _book = nullptr;
    ExplorationRewardActions* _findRewards = nullptr;
    IEntitySearchService* _search = nullptr;
    // In the order of the book configs. The tabs' click handlers hold indexes into it, so it must
    // not be reordered.
    std::vector<Tab> _tabs;
    size_t _selectedTab = 0;
    // The card whose chain is shown, and so the one that CollectReward unveils.
    engine::Ref<BookFindsItemViewModel> _selectedItem;
};

}  // namespace game
