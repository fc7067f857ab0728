/*
 * Shows the books of the loaded map as tabs over one shared scroll view, builds their chain items
 * a few per frame and keeps them across openings. Init rebuilds the tabs if the level id has
 * changed, and then selects one. SelectTab hides the old tab's items and shows the new ones if all
 * are built; otherwise OnUpdate shows them once the last is made. The items of all tabs have the
 * same parent, so a switch only changes which are active and swaps the scroll positions.
 */
#include "features/progression/items_book/ui/items_book_popup_view_model.h"

#include <algorithm>
#include <stdexcept>

#include "board/chains/entity_chain_service.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/progression/items_book/item_book_service.h"
#include "features/progression/items_book/ui/chain_item_view_model.h"
#include "features/progression/items_book/ui/exploration_reward_actions.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/player_data.h"
#include "ui/scrolling/scroll_view_focus_extension.h"

DEFINE_COMPONENT(game::ItemsBookPopupViewModel)

namespace game {

using namespace engine;

namespace {

// Tries the tab's own entry first and "Default" second, so a book without settings of its own
// still gets some. The result refers into the vector that was passed in, which must outlive it.
template <class Entry>
const Entry& EntryOrDefault(const std::vector<Entry>& entries, std::string_view tabId) {
    for (std::string_view id : {tabId, std::string_view("Default")}) {
        if (auto found = std::ranges::find(entries, id, &Entry::TabId); found != entries.end()) return *found;
    }
    throw std::logic_error("The items book's template lacks an entry with the TabId \"Default\".");
}

}  // namespace

void ItemsBookPopupViewModel::Construct(Container& container, ExplorationRewardActions& findRewards,
                                        ItemBookService& book, EntityChainService& chains, PlayerDataProvider& player) {
    _container = &container;
    _findRewards = &findRewards;
    _book = &book;
    _chains = &chains;
    _player = &player;
}

void ItemsBookPopupViewModel::Init() {
    if (_currentLevelId != _player->Data->MapLevelId) Create();
    IsEmptyChainsTabSelected = _tabs.empty();
    if (_tabs.empty()) return;
    // Must come before the search below, which reads the flags that this sets.
    UpdateMarkers();
    auto marked = std::ranges::find_if(_tabs, [](const Tab& tab) { return *tab.View->IsWithMarker; });
    // A tab with a reward wins, then the tab that was selected at the last opening, then the first
    // one.
    const Tab& first = marked != _tabs.end() ? *marked : _selectedTab ? *_selectedTab : _tabs.front();
    SelectTab(first.View->Config->Id, ScrollToRewardOption::None);
}

void ItemsBookPopupViewModel::Create() {
    _currentLevelId = _player->Data->MapLevelId;
    _tabItemsRoot->DestroyChildren();
    _itemsScrollView->Content->Owner().DestroyChildren();
    _tabs.clear();
    // It points into the vector that was just cleared. Left as it was, SelectTab would write the
    // old scroll position through a dangling pointer.
    _selectedTab = nullptr;
    _isSelectedTabShown = false;
    for (const ItemsBookConfig* book : _book->BookConfigs) {
        auto& view =
            _tabItemTemplate->CopyAs<BookTabItemViewModel>({.Parent = _tabItemsRoot.Get(), .Injector = _container});
        view.Init(*book, EntryOrDefault(_tabItemsSettings, book->Id));
        // Captures the config and not the Tab, because push_back can move the tabs while the
        // vector grows.
        view.Clicked.Add(*this, [this, book] { SelectTab(book->Id, ScrollToRewardOption::Animated); });
        _tabs.push_back({.View = view, .Chains = _book->BookChains(*book), .Content = {}});
    }
}

void ItemsBookPopupViewModel::UpdateMarkers() {
    for (Tab& tab : _tabs) tab.View->IsWithMarker = _book->HasUncollectedReward(tab.Chains);
}

void ItemsBookPopupViewModel::SelectTab(std::string_view tabId, ScrollToRewardOption scrollOption) {
    auto tab = std::ranges::find_if(_tabs, [tabId](const Tab& other) { return other.View->Config->Id == tabId; });
    if (tab == _tabs.end()) throw std::invalid_argument("This map has no book \"" + std::string(tabId) + "\".");
    // The old tab's tween or leftover velocity would go on moving the new tab, as both use the
    // same scroll view.
    _scrollToRewardTween.Kill();
    _itemsScrollView->Velocity = {};
    if (_selectedTab) {
        // A tab that is still being built has not been given its position yet, so saving the
        // scroll view's position now would overwrite the remembered one.
        if (_isSelectedTabShown) _selectedTab->ScrollPosition = _itemsScrollView->NormalizedPosition();
        _selectedTab->View->Select(false);
        for (const auto& item : _selectedTab->Content) item->Owner().SetActive(false);
    }
    _selectedTab = &*tab;
    _isSelectedTabShown = false;
    _scrollOption = scrollOption;
    tab->View->Select(true);
    TabTitle = std::string(tabId);
    IsEmptyChainsTabSelected = tab->Chains.empty();
    // A tab without chains counts as built, with 0 items for 0 chains, and is shown here at once.
    // An unfinished tab is left to OnUpdate.
    if (tab->IsBuilt()) ShowSelectedTab();
}

// Builds a few items in each frame, those of the selected tab first, so that a large book never makes the game stutter.
void ItemsBookPopupViewModel::OnUpdate() {
    if (!_selectedTab) return;
    // A selected tab with 5 chains is complete after 3 frames at 2 items each. The spare step in
    // the third frame goes to another tab if createAllTabsOnStart is set.
    for (int made = 0; made < kInstantiatesPerFrame; ++made) {
        auto other = createAllTabsOnStart ? std::ranges::find(_tabs, false, &Tab::IsBuilt) : _tabs.end();
        if (!_selectedTab->IsBuilt()) {
            CreateContentItem(*_selectedTab);
        } else if (other != _tabs.end()) {
            CreateContentItem(*other);
        }
    }
    if (!_isSelectedTabShown && _selectedTab->IsBuilt()) ShowSelectedTab();
}

void ItemsBookPopupViewModel::CreateContentItem(Tab& tab) {
    const ItemsBookConfig& book = *tab.View->Config;
    const TemplateRef& source = book.IsDetailed ? _detailedContentItemTemplate : _contentItemTemplate;
    // Made hidden, as it may belong to a tab that isn't selected. ShowSelectedTab activates it
    // together with the rest of its tab.
    auto& content = source->CopyAs<BookContentItemViewModel>(
        {.Parent = &_itemsScrollView->Content->Owner(), .Injector = _container, .Hidden = true});
    // Items are made in the order of the chains, so the number made so far is the index of the
    // next chain: after 3 items it is Chains[3]. The caller must have checked that the tab isn't
    // built yet, or the index would be past the end.
    const EntityChainConfig& chain = *tab.Chains[tab.Content.size()];
    tab.Content.emplace_back(content);
    content.Init(book, chain, EntryOrDefault(_iconsBetweenChainItems, book.TabId),
                 std::ranges::count(_tabsToHighlightLastEntityInChain, book.TabId) > 0);
    content.ItemRewardClicked.Add(
        *this, [this, &content](BaseChainItemViewModel& item) { CollectReward(content, item).Forget(); });
}

void ItemsBookPopupViewModel::ShowSelectedTab() {
    _isSelectedTabShown = true;
    for (const auto& item : _selectedTab->Content) {
        item->Owner().SetActive(true);
        item->UpdateItems();
    }
    _itemsScrollView->SetNormalizedPosition(_selectedTab->ScrollPosition);
    if (_scrollOption != ScrollToRewardOption::None) ScrollToReward();
}

void ItemsBookPopupViewModel::ScrollToReward() {
    std::optional<std::string> entityId = _chains->GetEntityWithUncollectedExploreReward(_selectedTab->Chains);
    if (!entityId) return;
    auto holdsIt = [&](const auto& item) { return std::ranges::count(item->Chain().Entities, *entityId) > 0; };
    // Only a fully built tab gets here, so the chain that holds the entity has its item in
    // Content.
    Object& target = (*std::ranges::find_if(_selectedTab->Content, holdsIt))->Owner();
    if (_scrollOption == ScrollToRewardOption::Instant)
        return ScrollViewFocusExtension::InstantScroll(*_itemsScrollView, target);
    _scrollToRewardTween = ScrollViewFocusExtension::AnimatedScroll(*_itemsScrollView, target, _scrollToRewardSpeed);
}

Task<> ItemsBookPopupViewModel::CollectReward(Ref<BookContentItemViewModel> content, Ref<BaseChainItemViewModel> item) {
    // Turned off before the wait, so that the item doesn't go on offering the reward while it is
    // being collected.
    item->SetIsRewardAvailable(false);
    co_await _findRewards->CollectEntityExplorationReward(item->ID, item->Owner());
    // The items can be destroyed during the wait, for example when Create runs for another map.
    // Then there is nothing left to refresh.
    if (!content) co_return;
    UpdateMarkers();
    content->OnRewardCollected();
}

}  // namespace game
